/** The questions of a survey, each drawn by its kind. */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { ChoiceGroup, ChoiceRow } from '@/components/check/ChoiceRow'
import { TextBox } from '@/components/inputs/TextBox'
import { KImage, type KImageProps } from '@/components/media/KImage'
import { Thumbnail } from '@/components/media/Thumbnail'
import { Card } from '@/components/surfaces/Card'
import { MyText } from '@/components/text/MyText'
import { Colors } from '@/foundation/theme/colors'
import { ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import {
  IsRequiredTextAreaEnum,
  QuestionTypeEnum,
  ShowTexAreaEnum,
  type SurveyAnswer,
  type SurveyQuestion,
} from '../state/records'
import {
  genBoldTextStyle,
  getIconSurveyFeeling,
  isBoldText,
  isHideQuestionTitle,
  isQuestionNoAnswers,
  updateAnswerMultiCheckBox,
  updateExtraTextValue,
  updateFeelingQuestion1,
} from '../surveyRules'

const MOST_LETTERS = 2000
const INDENT = 24

/** What changes in a question when it is answered. */
type Change = Pick<SurveyQuestion, 'select' | 'answers'>
type QuestionProps = { question: SurveyQuestion; onAnswer: (change: Change) => void }

type SurveyHeadProps = {
  brand?: string
  title?: string | null
  isBold?: boolean
  /** Above answers that were given: the title begins where they do, and is not centred. */
  isResult?: boolean
}

export const SurveyHead = ({ brand, title, isBold, isResult }: SurveyHeadProps) => (
  <View style={styles.head}>
    <Thumbnail uri={brand} size={60} />
    <MyText
      text={title ?? ''}
      category="regular.callout"
      accessibilityRole="header"
      style={[styles.title, isResult ? styles.wide : styles.centred, isBold && genBoldTextStyle(isBold)]}
    />
  </View>
)

type IconFeelingFeedbackProps = {
  text: string
  source: KImageProps['source']
  isActive: boolean
  onPress: () => void
}

const IconFeelingFeedback = ({ text, source, isActive, onPress }: IconFeelingFeedbackProps) => (
  <TouchableDebounce
    role="radio"
    aria-checked={isActive}
    debounceTime={0}
    onPress={onPress}
    style={[styles.face, isActive && styles.chosenFace]}
  >
    <KImage source={source} style={styles.picture} />
    <MyText
      text={text}
      category={isActive ? 'caption.bold' : 'caption'}
      style={[styles.feeling, isActive && styles.chosenFeeling]}
    />
  </TouchableDebounce>
)

/** How the customer feels: faces in a row. */
export function OpeningQuestion({ question, brand, onAnswer }: QuestionProps & { brand?: string }) {
  const { questionName, answers = [] } = question
  return (
    <Card>
      <SurveyHead brand={brand} title={questionName} isBold={isBoldText(question.textStyle)} />
      <View role="radiogroup" aria-label={questionName ?? ''} style={styles.faces}>
        {answers?.map(({ answerID, answerName, select }) => (
          <IconFeelingFeedback
            key={answerID}
            text={answerName ?? ''}
            source={getIconSurveyFeeling(answerName, select === true)}
            isActive={select === true}
            onPress={() => onAnswer({ select: answerID, answers: updateFeelingQuestion1(answers, answerID) })}
          />
        ))}
      </View>
    </Card>
  )
}

type AnswerTextProps = { answer: SurveyAnswer; label: string; onChange: (text: string) => void }

/** Blanks around the text are not kept, but have to stay while somebody types. */
function AnswerText({ answer: { valueTexArea, placeHolder }, label, onChange }: AnswerTextProps) {
  const [typed, setTyped] = useState('')
  const stored = valueTexArea ?? ''
  return (
    <TextBox
      height={120}
      label={label}
      placeholder={placeHolder || 'Mời bạn chia sẻ vấn đề'}
      maxLength={MOST_LETTERS}
      value={typed.trim() === stored ? typed : stored}
      onChangeText={(text) => {
        setTyped(text)
        onChange(text.trim())
      }}
    />
  )
}

const Star = ({ isBeside }: { isBeside?: boolean }) => (
  <MyText text=" *" category="regular.callout" style={[styles.star, isBeside && styles.beside]} />
)

type AnswersProps = QuestionProps & {
  level?: number
  /** Closes the keyboard, and tells whether it was open. */
  closeKeyboard: () => boolean
}

/** The answers of one question, below its name. */
export function Question({ question, level, onAnswer, closeKeyboard }: AnswersProps) {
  const { questionType, questionName } = question
  const answers = question.answers ?? []
  const isOneChoice = questionType === QuestionTypeEnum.isRequired
  const isText = questionType === QuestionTypeEnum.isTextArea
  const hasStar = isOneChoice || isText || answers.length > 1
  const label = questionName ?? ''

  const write = ({ answerID }: SurveyAnswer, text: string) => updateExtraTextValue(answers, answerID, text)
  function answerWithText(answer: SurveyAnswer, text: string): void {
    const written = write(answer, text).map((other) =>
      other.answerID === answer.answerID ? { ...other, select: text ? true : null } : other,
    )
    onAnswer({ select: written.find(({ select }) => select)?.answerID ?? null, answers: written })
  }

  return (
    <>
      {isHideQuestionTitle(question) ? null : (
        <MyText
          text={label}
          category="regular.callout"
          style={[styles.title, genBoldTextStyle(isBoldText(question.textStyle))]}
        >
          {hasStar && !isQuestionNoAnswers(question) ? <Star /> : null}
        </MyText>
      )}
      {isText
        ? answers.map((answer) => (
            <AnswerText
              key={answer.answerID}
              answer={answer}
              label={label}
              onChange={(text) => answerWithText(answer, text)}
            />
          ))
        : null}
      {!isText && answers.length > 0 ? (
        <View style={level === 2 && styles.indented}>
          <ChoiceGroup label={label} isMany={!isOneChoice}>
            {answers.map((answer) => {
              const { answerID, answerName, select } = answer
              const choose = isOneChoice ? updateFeelingQuestion1 : updateAnswerMultiCheckBox
              const hasText = !isOneChoice && select === true && answer.showTexArea === ShowTexAreaEnum.Yes
              return (
                <View key={answerID}>
                  <ChoiceRow
                    title={answerName ?? ''}
                    titleStyle={genBoldTextStyle(isBoldText(answer.textStyle))}
                    isMany={!isOneChoice}
                    isChosen={select === true}
                    onPress={() => {
                      // A press that was only meant to close the keyboard must not untick the answer, which would lose
                      // its text.
                      if (closeKeyboard() && hasText) return
                      onAnswer({ select: isOneChoice ? answerID : null, answers: choose(answers, answerID) })
                    }}
                  />
                  {hasText ? (
                    <View style={styles.text}>
                      {answer.isRequired === IsRequiredTextAreaEnum.Yes ? <Star isBeside /> : null}
                      <AnswerText
                        answer={answer}
                        label={answerName ?? ''}
                        onChange={(text) => onAnswer({ select: null, answers: write(answer, text) })}
                      />
                    </View>
                  ) : null}
                </View>
              )
            })}
          </ChoiceGroup>
        </View>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 16 },
  title: { color: ink.strong, lineHeight: 22 },
  centred: { textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
  star: { color: Colors.RED_300 },
  beside: { position: 'absolute', top: 12, left: -16 },
  faces: { flexDirection: 'row', marginHorizontal: -8 },
  face: { flex: 1, alignItems: 'center', gap: 8, paddingVertical: 12, borderRadius: radius.medium },
  chosenFace: { backgroundColor: Colors.PRIMARY_100 },
  picture: { width: 48, height: 48 },
  feeling: { color: ink.quiet, lineHeight: 18, textAlign: 'center' },
  chosenFeeling: { color: ink.onBrand },
  indented: { marginLeft: INDENT },
  text: { marginLeft: 32, marginBottom: 11 },
})
