import { ANH, type DemoApp, openDemoApp } from '@/testing/localBackend'
import { SURVEYS } from '../../../../backend/seed/reviews'
import { updateFeelingQuestion1 } from '../surveyRules'
import { insertCommentProduct } from './reviews'
import { quickReplySurveyChangeTimeTMS, startGetQuestion, startSendAnswer, toAnsweredSurvey } from './surveys'

jest.mock('@/platform/http', () => ({ http: jest.fn() }))

let app: DemoApp['app']
let backend: DemoApp['backend']
beforeEach(async () => {
  ;({ app, backend } = await openDemoApp())
})

const lose = (answer: string) => backend.scenario('lost-answer', { phone: ANH, answer })
const told = () => app.alert.mock.calls.map(([{ message }]) => message)

function review(content: string) {
  const about = { objectID: 202602, cProductID: 202602, cProductName: 'Tai nghe', site: 2, link: '' }
  const writer = { userEmail: '', userProfile: '', userIP: '::1', fullName: '', gender: 1 }
  const rest = { score: 5, cMTCategoryID: 0, hasRecommendProduct: 1, commentAttachedFileBOListRaw: [] }
  return app.dispatch(insertCommentProduct({ content, ...about, ...writer, ...rest }))
}

test('a review that repeats an earlier one is refused, unless it is the one whose answer got lost', async () => {
  expect(await review('Tốt')).toEqual({ data: true })
  expect(await review('Tốt')).toMatchObject({ error: { code: -2 } })

  await lose('insertCommentProduct')
  expect(await review('Rất tốt')).toEqual({ data: true })
  // Sent again by a form that was opened anew.
  expect(await review('Rất tốt')).toEqual({ data: true })
  expect(app.state().reviewProductInAppReducer.productRating1Product.data).toMatchObject({
    score: 5,
    content: 'Rất tốt',
  })
})

test('answers that got lost have arrived only when the survey has them', async () => {
  const { data = {} } = await app.dispatch(startGetQuestion('', 30, SURVEYS.repair))
  const [feeling] = data.questtionDatas ?? []
  const answered = (select: number) => {
    const answers = updateFeelingQuestion1(feeling.answers ?? [], select)
    return toAnsweredSurvey(data, [{ ...feeling, select, answers }])
  }
  await lose('sendQuestionUpdateSurvey')
  expect(await app.dispatch(startSendAnswer(answered(101)))).toEqual({ data: true })

  // This survey was answered before, so its state alone proves nothing.
  backend.network.isDown = true
  const { error } = await app.dispatch(startSendAnswer(answered(102)))
  backend.network.isDown = false
  expect(error).toBeDefined()
  expect(await app.dispatch(startSendAnswer(answered(102)))).toMatchObject({ error: { code: 1002 } })
  expect(told().at(-1)).toMatch(/^Thao tác liên tục, .* vui lòng thử lại sau 10 giây!$/)
})

test('a notification answers its survey once', async () => {
  const reply = (surveyID: number, isYes = false) =>
    app.dispatch(quickReplySurveyChangeTimeTMS({ dataExtraJson: { programID: 30, surveyID } }, isYes))
  await reply(SURVEYS.delivery)
  await reply(SURVEYS.delivery)
  await reply(SURVEYS.purchase)
  expect(told()).toEqual([
    expect.stringMatching(/^Cảm ơn .* đã xác nhận thông tin/),
    expect.stringMatching(/ đã xác nhận trước đó!$/),
    'Hiện khảo sát này đã hết hạn. Mong Quý khách thông cảm!',
  ])
  const { data } = await app.dispatch(startGetQuestion('', 30, SURVEYS.delivery))
  expect(data).toMatchObject({ headerData: { statusID: 4 }, questtionDatas: [{ select: 802 }] })
})
