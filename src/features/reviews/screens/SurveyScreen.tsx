import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useKeyboardEvents } from '@/components/containers/useKeyboard'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerInset } from '@/components/containers/WrapperContainerInset'
import { Card } from '@/components/surfaces/Card'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { isMotionReduced } from '@/foundation/theme/reducedMotion'
import { SCREEN_MARGIN } from '@/foundation/theme/shape'
import { keyboard } from '@/platform/keyboard'
import { MotionView } from '@/platform/motion'
import type { MotionStyle } from '@/platform/motion/types'
import { OpeningQuestion, Question } from '../parts/questions'
import { ButtonSubmitSurvey, PopupSubmitSurveySuccess } from '../parts/surveyEnd'
import { useSurvey } from '../parts/useSurvey'
import {
  resetDataSendQuestionUpdateSurvey,
  startSendAnswer,
  toAnsweredSurvey,
  updateRenderedQuestionsRedux,
} from '../requests/surveys'
import type { SurveyQuestion } from '../state/records'
import {
  findPositionAndLevelByQuestionID,
  getListQuestionSurveySubmit,
  getSuccessMessageSubmitSurvey,
  isOpeningQuestion,
  isValidSurveyRequestArrayForSubmit,
  toCards,
  updateQuestionListSurveyV2,
} from '../surveyRules'

/**
 * In ms. In browsers a press closes the keyboard before the screen hears of it, so the keyboard counts as open for a
 * moment longer.
 */
const JUST_CLOSED = 300

/** New questions come from below. */
const RISING: MotionStyle = {
  animationName: {
    '0%': { opacity: 0, transform: [{ translateY: 24 }] },
    '100%': { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: '250ms',
}

/** A survey. Each answer decides which questions follow, and all of them stay until they have arrived. */
export function SurveyScreen({ navigation, route }: ScreenProps<'SurveyScreen'>) {
  const { thumnailBranch } = route.params
  const dispatch = useAppDispatch()
  const { data, dataRender: list, dataQuesionOriginal: blank, isLoaded, load, page } = useSurvey(route.params)
  useOnFocus(navigation, () => {
    // Whoever comes back from another screen finds their answers.
    if (!isLoaded) load()
  })

  const [thanks, setThanks] = useState({ isOpen: false, text: '' })
  const shown = getListQuestionSurveySubmit(list)

  const keyboardUntil = useRef(0)
  useKeyboardEvents(
    () => {
      keyboardUntil.current = Number.POSITIVE_INFINITY
    },
    () => {
      keyboardUntil.current = Date.now() + JUST_CLOSED
    },
  )
  function closeKeyboard(): boolean {
    const wasOpen = keyboardUntil.current > Date.now()
    keyboard.dismiss()
    return wasOpen
  }

  const answer = (question: SurveyQuestion) => (change: Partial<SurveyQuestion>) => {
    // Another feeling begins the survey anew.
    const base = isOpeningQuestion(question) ? blank : list
    const next = updateQuestionListSurveyV2(base, question.questionID, change, blank)
    dispatch(updateRenderedQuestionsRedux(next))
  }

  async function send(): Promise<void> {
    keyboard.dismiss()
    const { data: hasArrived } = await dispatch(startSendAnswer(toAnsweredSurvey(data, shown)))
    if (hasArrived) setThanks({ isOpen: true, text: getSuccessMessageSubmitSurvey(shown) })
  }

  function leave(): void {
    dispatch(resetDataSendQuestionUpdateSurvey())
    setThanks({ ...thanks, isOpen: false })
    navigation.goBack()
  }

  return (
    <WrapperContainerInset
      {...page}
      navigation={navigation}
      nameTitle="Đánh giá dịch vụ"
      separate={false}
      onPressBack={() => navigation.goBack()}
      messageLoading="Đang lấy danh sách câu hỏi"
      bottom={
        <ButtonSubmitSurvey
          text="Gửi đánh giá"
          disabled={!isValidSurveyRequestArrayForSubmit(list, data.submitRequire)}
          onPress={() => void send()}
        />
      }
    >
      <View style={styles.cards}>
        {toCards(list, data.blockPosition).map((questions) =>
          isOpeningQuestion(questions[0]) ? (
            <OpeningQuestion
              key={questions[0].questionID}
              question={questions[0]}
              brand={thumnailBranch}
              onAnswer={answer(questions[0])}
            />
          ) : (
            <MotionView key={questions[0].questionID} style={!isMotionReduced() && RISING}>
              <Card>
                {questions.map((question) => (
                  <Question
                    key={question.questionID}
                    question={question}
                    level={findPositionAndLevelByQuestionID(data.blockPosition, question.questionID)?.level}
                    onAnswer={answer(question)}
                    closeKeyboard={closeKeyboard}
                  />
                ))}
              </Card>
            </MotionView>
          ),
        )}
      </View>
      <PopupSubmitSurveySuccess isVisible={thanks.isOpen} message={thanks.text} touchHideModal={leave} />
    </WrapperContainerInset>
  )
}

const styles = StyleSheet.create({
  cards: { gap: 12, padding: SCREEN_MARGIN, paddingTop: 12 },
})
