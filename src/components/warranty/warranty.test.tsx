import { render } from '@testing-library/react'
import { ItemStatusNew, NotifiStatusRequest, NotifiStatusRequestV2, StatusRequestedGuarantee } from '.'
import { stepStatus } from './records'

test.each([
  [{ jobCardStatus: 'Đang sửa' }, 'Đang sửa'],
  [{ jobCardStatus: '', jobCardStatusID: 0 }, 'Đã tiếp nhận'],
  [{ jobCardStatus: '', jobCardStatusID: 5 }, 'Không xác định'],
])('a step %j reads %s', (step, text) => {
  expect(stepStatus(step)).toBe(text)
})

const textOf = (element: Parameters<typeof render>[0]) => render(element).container.textContent

test('a product without a number shows none, also when it carries the word "null"', () => {
  expect(textOf(<ItemStatusNew data={{ productName: 'Loa', iMei: 'null' }} />)).not.toContain('IMEI')
  expect(textOf(<ItemStatusNew data={{ productName: 'Loa', iMei: '35209' }} />)).toContain('35209')
})

test.each([
  ['2026-03-12T08:00:00', 'Ngày tạo:12/03/2026'],
  [0, 'Ngày tạo:Không xác định'],
])('a request of %j reads %s', (createdDate, text) => {
  const card = <StatusRequestedGuarantee data={{ createdDate }} detailRequest={() => {}} />
  expect(textOf(card)).toContain(text)
})

const request = { gender: 'Chị', fullName: 'Hoa', errorDescription: 'Hết giờ', CustomContent: () => null }

test('a failure is told in the older card, and left to the caller in the newer one', () => {
  expect(textOf(<NotifiStatusRequest {...request} isResult={false} />)).toContain('Hết giờ')
  expect(textOf(<NotifiStatusRequestV2 {...request} isResult={false} />)).toBe('')
  expect(textOf(<NotifiStatusRequestV2 {...request} isFeedback isResult />)).toContain(
    'Cảm ơn phản hồi của Chị Hoa.',
  )
})
