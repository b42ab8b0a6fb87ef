import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { OtpUnderlineInput } from '@/components/forModules/OtpUnderlineInput'
import { readCode } from './codeValue'
import { OtpFieldInput } from './OtpFieldInput'

type Field = typeof OtpFieldInput | typeof OtpUnderlineInput

let reports: string[]
const tell = {
  onChange: (value: string) => reports.push(`change ${value}`),
  onFulfill: (value: string) => reports.push(`fulfill ${value}`),
}
beforeEach(() => {
  reports = []
})

const field = () => screen.getByLabelText<HTMLInputElement>('Mã')
const enter = (...texts: string[]) => {
  for (const value of texts) fireEvent.change(field(), { target: { value } })
}

function Owner({ Otp }: { Otp: Field }) {
  const [code, setCode] = useState('')
  const change = (value: string) => {
    tell.onChange(value)
    setCode(value)
  }
  return (
    <>
      <Otp title="Mã" onChange={change} onFulfill={tell.onFulfill} />
      <p>{code}</p>
    </>
  )
}

describe.each<[string, Field]>([
  ['OtpFieldInput', OtpFieldInput],
  ['OtpUnderlineInput', OtpUnderlineInput],
])('%s', (_name, Otp) => {
  test('a typed code is told character by character', () => {
    render(<Otp title="Mã" valueOTP={null} {...tell} />)
    enter('1', '12', '123', '1234', '12345', '123456')
    expect(reports).toEqual([
      'change ',
      'change 1',
      'change 12',
      'change 123',
      'change 1234',
      'change 12345',
      'fulfill 123456',
      'change 123456',
    ])
    reports = []
    enter('12345', '123457')
    expect(reports).toEqual(['change 12345', 'fulfill 123457', 'change 123457'])
  })

  test('a code that arrives whole is told once', () => {
    render(<Otp title="Mã" {...tell} />)
    reports = []
    enter('123456')
    expect(reports).toEqual(['fulfill 123456'])
  })

  test('the owner may fill in a whole code, and nothing shorter', () => {
    const { rerender } = render(<Otp title="Mã" {...tell} valueOTP="111111" />)
    expect(reports).toEqual([])
    rerender(<Otp title="Mã" {...tell} valueOTP="22222" />)
    expect(field().value).toBe('111111')
    reports = []
    rerender(<Otp title="Mã" {...tell} valueOTP="222222" />)
    expect(field().value).toBe('222222')
    expect(reports).toEqual(['fulfill 222222'])
  })

  test('an error shows only below a whole code', () => {
    render(<Otp title="Mã" msgError="Mã không đúng" />)
    enter('12345')
    expect(screen.queryByRole('alert')).toBeNull()
    enter('123456')
    expect(screen.getByRole('alert').textContent).toBe('Mã không đúng')
  })

  test('an owner that draws again on each report hears each only once', () => {
    render(<Owner Otp={Otp} />)
    enter('12345', '123456')
    expect(reports).toEqual(['change ', 'change 12345', 'fulfill 123456', 'change 123456'])
  })
})

test('OtpFieldInput is emptied each time the owner asks, and marked when the time is over', () => {
  const { rerender } = render(<OtpFieldInput title="Mã" valueOTP="123456" isClearAllText />)
  expect(field().value).toBe('')
  enter('12')
  expect(field().value).toBe('12')
  rerender(<OtpFieldInput title="Mã" valueOTP="123456" isClearAllText={false} isOtpTimeOut />)
  expect(field().value).toBe('12')
  expect(screen.getByRole('alert').textContent).toBe('')
  rerender(<OtpFieldInput title="Mã" valueOTP="123456" isClearAllText />)
  expect(field().value).toBe('')
})

test('OtpUnderlineInput offers to clear a wrong code', () => {
  const onPressClearAll = jest.fn()
  render(<OtpUnderlineInput title="Mã" msgError="Mã không đúng" onPressClearAll={onPressClearAll} />)
  enter('123456')
  fireEvent.click(screen.getByRole('button', { name: 'Xoá mã' }))
  expect(field().value).toBe('')
  expect(onPressClearAll).toHaveBeenCalledTimes(1)
  expect(screen.queryByRole('alert')).toBeNull()
})

test.each([
  ['', '123 456', 'number-pad', '123456'],
  ['', 'Ma OTP cua ban la 123456. Het han sau 2 phut', 'number-pad', '123456'],
  ['12', '12654321', 'number-pad', '654321'],
  ['123456', '1234567', 'number-pad', '123456'],
  ['', 'ab 12cd', 'default', 'ab12cd'],
] as const)('after %j, a field with %j holds the code %4$s', (current, entered, keyboardType, code) => {
  expect(readCode(current, entered, keyboardType)).toBe(code)
})
