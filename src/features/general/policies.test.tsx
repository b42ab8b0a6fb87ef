import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { ConditionsTerm } from '@/components/consent/ConditionsTerm'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { InfoApp } from './screens/InfoApp'

jest.mock('@/components/documents/ModalPrivacy', () => ({
  ModalPrivacy: ({ showModalRules, typePrivacy, onPressDismiss }: Record<string, unknown>) =>
    showModalRules ? (
      <button type="button" aria-label={`document ${typePrivacy}`} onClick={onPressDismiss as () => void} />
    ) : null,
}))

const { PRIVACY, POINT, INFO_PARTNER, INFO_VOUCHER, INFO, PRIVACY_DATA } = PRIVACY_TYPE
const document = () => screen.findByLabelText(/^document/, {}, { timeout: 200 })

function Consent({ isLogin }: { isLogin: boolean }) {
  const [isAgree, setIsAgree] = useState(false)
  return (
    <ConditionsTerm isLogin={isLogin} isAgree={isAgree} onPressButtonAgree={() => setIsAgree(!isAgree)} />
  )
}

test.each([
  ['short', false, 'Tôi đồng ý với '],
  ['long', true, /^Tôi đồng ý với Điều khoản và điều kiện/],
])('the %s consent: box and row switch it once, links only open documents', async (_form, isLogin, text) => {
  render(<Consent isLogin={isLogin} />)
  const isAgreed = () => screen.getByRole('checkbox').getAttribute('aria-checked') === 'true'
  fireEvent.click(screen.getByRole('checkbox'))
  expect(isAgreed()).toBe(true)
  fireEvent.click(screen.getByText(text, { exact: false, trim: false, ignore: 'span' }))
  expect(isAgreed()).toBe(false)

  for (const [link, type] of [
    ['Điều khoản & Điều kiện', PRIVACY],
    ['Chính sách xử lý dữ liệu cá nhân', PRIVACY_DATA],
  ] as const) {
    fireEvent.click(screen.getByRole('link', { name: link }))
    expect((await document()).getAttribute('aria-label')).toBe(`document ${type}`)
    expect(isAgreed()).toBe(false)
    fireEvent.click(await document())
    expect(screen.queryByLabelText(/^document/)).toBeNull()
  }
})

describe('the list of policies', () => {
  const navigation = { addListener: () => () => {}, goBack: jest.fn() }

  test.each([
    [true, PRIVACY, true],
    [true, INFO_PARTNER, true],
    [true, INFO_VOUCHER, true],
    [true, POINT, false],
    [true, INFO, false],
    [true, PRIVACY_DATA, false],
    [false, INFO_PARTNER, false],
  ])('asked to show a document: %s, document %i: opens %s', async (showModalRules, typePrivacy, opens) => {
    render(<InfoApp navigation={navigation} route={{ params: { showModalRules, typePrivacy } }} />)
    if (opens) expect((await document()).getAttribute('aria-label')).toBe(`document ${typePrivacy}`)
    else await expect(document()).rejects.toThrow()
  })
})
