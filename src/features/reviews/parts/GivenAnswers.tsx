import { StyleSheet, View } from 'react-native'
import { KImage } from '@/components/media/KImage'
import { MyText } from '@/components/text/MyText'
import { ground, ink } from '@/foundation/theme/roles'
import { radius } from '@/foundation/theme/shape'
import { QuestionTypeEnum, type SurveyAnswer, type SurveyBlock, type SurveyQuestion } from '../state/records'
import {
  findPositionAndLevelByQuestionID,
  getCompletedIconAndFeelingContent,
  isHideQuestionTitle,
  isOpeningQuestion,
} from '../surveyRules'

const Name = ({ text }: { text?: string | null }) => (
  <MyText text={text ?? ''} category="regular.callout" style={styles.name} />
)

type LineProps = { answer: SurveyAnswer; hasBullet?: boolean; isNamed?: boolean }

const Line = ({ answer: { answerName, valueTexArea }, hasBullet = true, isNamed }: LineProps) => (
  <View style={styles.line}>
    {hasBullet ? <View style={styles.bullet} /> : null}
    <View style={styles.texts}>
      {isNamed ? (
        <Name text={answerName} />
      ) : (
        <MyText
          text={answerName ?? ''}
          category="regular.sub.headline"
          numberOfLines={3}
          style={styles.answer}
        />
      )}
      {valueTexArea?.trim() ? <MyText text={valueTexArea} category="body.2" style={styles.own} /> : null}
    </View>
  </View>
)

type GivenAnswersProps = { question: SurveyQuestion; blocks?: SurveyBlock[] | null }

/** One question of a survey with what the customer has answered. */
export function GivenAnswers({ question, blocks }: GivenAnswersProps) {
  const { questionName, questionType, condition, select } = question
  const answers = question.answers ?? []

  if (questionType === QuestionTypeEnum.isTextArea) {
    return (
      <>
        <Name text={questionName} />
        {answers.map(({ answerID, valueTexArea }) => (
          <View key={answerID} style={styles.box}>
            <MyText text={valueTexArea ?? ''} category="body.2" style={styles.own} />
          </View>
        ))}
      </>
    )
  }

  if (questionType === QuestionTypeEnum.isRequired) {
    const chosen = answers.find(({ answerID }) => String(answerID) === String(select))
    if (!chosen) return null
    if (isOpeningQuestion(question)) {
      const { icon, text } = getCompletedIconAndFeelingContent(chosen.answerName)
      return (
        <View style={styles.feeling}>
          <KImage source={icon} style={styles.face} />
          <MyText text={text} category="regular.sub.headline" style={styles.answer} />
        </View>
      )
    }
    return (
      <>
        {condition?.includes('|') ? null : <Name text={questionName} />}
        <Line answer={chosen} />
      </>
    )
  }

  const isUntitled = isHideQuestionTitle(question)
  const level = findPositionAndLevelByQuestionID(blocks, question.questionID)?.level ?? 0
  return (
    <>
      {isUntitled ? null : <Name text={questionName} />}
      {answers
        .filter((answer) => answer.select)
        .map((answer) => (
          <Line
            key={answer.answerID}
            answer={answer}
            hasBullet={!blocks?.length || level >= 2}
            isNamed={isUntitled && level === 1}
          />
        ))}
    </>
  )
}

const styles = StyleSheet.create({
  name: { color: ink.strong, lineHeight: 22 },
  line: { flexDirection: 'row', gap: 12 },
  bullet: { width: 4, height: 4, marginTop: 9, borderRadius: 2, backgroundColor: ink.strong },
  texts: { flex: 1, gap: 4 },
  answer: { color: ink.plain, lineHeight: 22 },
  own: { color: ink.quiet, lineHeight: 20 },
  box: { minHeight: 60, padding: 12, borderRadius: radius.small, backgroundColor: ground.page },
  feeling: { alignItems: 'center', gap: 8 },
  face: { width: 60, height: 60 },
})
