import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useOnFocus } from '@/components/containers/useOnFocus'
import { WrapperContainerBase } from '@/components/containers/WrapperContainerBase'
import { ScrollPage } from '@/components/lists/ScrollPage'
import { Card } from '@/components/surfaces/Card'
import type { ScreenProps } from '@/features/navigation'
import { useAppDispatch } from '@/features/store'
import { ground } from '@/foundation/theme/roles'
import { GivenAnswers } from '../parts/GivenAnswers'
import { SurveyHead } from '../parts/questions'
import { ButtonSubmitSurvey } from '../parts/surveyEnd'
import { useSurvey } from '../parts/useSurvey'
import { resetDataGetListQuestionUpdateSurvey } from '../requests/surveys'
import { IReassessEnum } from '../state/records'

/**
 * The title of a survey asks for something: "QUÝ KHÁCH VUI LÒNG …". Above given answers these words become "KẾT QUẢ".
 */
const ASKING = /quý khách vui lòng/iu
const toResult = (title: string) =>
  title.replace(ASKING, (found) => (found === found.toUpperCase() ? 'KẾT QUẢ' : 'Kết quả'))

/** What the customer has answered in a survey. */
export function CompleteSurvey({ navigation, route }: ScreenProps<'CompleteSurvey'>) {
  const { surveyID, program, thumnailBranch } = route.params
  const dispatch = useAppDispatch()
  const { data, isLoaded, load, page } = useSurvey(route.params)
  // A customer who comes back here may have answered again.
  const isNew = useRef(true)
  useOnFocus(navigation, () => {
    if (!isNew.current || !isLoaded) load()
    isNew.current = false
  })

  const { headerData, questtionDatas, blockPosition } = data
  const questions = questtionDatas ?? []
  const answered = questions.filter(({ select }) => select !== null && select !== undefined)

  function answerAgain(): void {
    dispatch(resetDataGetListQuestionUpdateSurvey())
    navigation.navigate('SurveyScreen', { surveyID, program, keyAuthenSurvey: '', thumnailBranch })
  }

  return (
    <WrapperContainerBase
      {...page}
      navigation={navigation}
      nameTitle="Kết quả đánh giá dịch vụ"
      separate={false}
      onPressBack={() => navigation.goBack()}
      messageLoading="Đang lấy danh sách kết quả khảo sát"
      bottom={
        headerData?.isReassess === IReassessEnum.Yes ? (
          <ButtonSubmitSurvey text="ĐÁNH GIÁ LẠI" onPress={answerAgain} />
        ) : null
      }
    >
      <ScrollPage>
        <Card>
          <SurveyHead isResult brand={thumnailBranch} title={toResult(questions[0]?.questionName ?? '')} />
          {answered.map((question) => (
            <View key={question.questionID} style={styles.question}>
              <GivenAnswers question={question} blocks={blockPosition} />
            </View>
          ))}
        </Card>
      </ScrollPage>
    </WrapperContainerBase>
  )
}

const styles = StyleSheet.create({
  question: { gap: 8, paddingTop: 12, borderTopWidth: 1, borderColor: ground.line },
})
