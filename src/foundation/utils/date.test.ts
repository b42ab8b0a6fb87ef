import * as d from './date'
import { getDateDay, getFullDate, getTimeOfDate } from './dates/labels'
import { debounce } from './debounce'

const SECOND = 1000
const MINUTE = 60 * SECOND
const HOUR = 60 * MINUTE

// A Monday.
const now = new Date(2024, 7, 5, 9, 5, 7, 30)
const ago = (ms: number) => now.getTime() - ms

beforeEach(() => jest.useFakeTimers({ now }))
afterEach(() => jest.useRealTimers())

test.each<[string, string]>([
  [d.formatDateDDMMYYYY(now), '05/08/2024'],
  [d.formatYYYYMMDD(now), '2024-08-05'],
  [d.formatDateFull(now), '09:05:07 05/08/2024'],
  [d.formatDateMMYYYY(now), 'Tháng 08 năm 2024'],
  [d.convert_format_HHhMM(now), '09h05'],
  [d.convert_format_HHhMM(now, ':'), '09:05'],
  [d.convert_format_HHhMMss(now), '09h05m07s'],
  [d.convert_format_HHhMMss(now, ':'), '09:05:07'],
  [d.convert_time_format(now.getTime(), 'HH:mm - DD/MM/YYYY'), '09:05 - 05/08/2024'],
  [d.convert_time_format('2024-08-05T09:05:00.000Z', 'DD/MM'), '05/08'],
  [d.convert_time_format(String(now.getTime()), 'MM/YYYY'), '08/2024'],
  [d.convert_moment_HH_MM(now, 'DD/MM/YYYY'), '09:05 05/08/2024'],
  [d.convert_day_DDMM_YYYY(now), 'Thứ 2, 5/8/2024'],
  [getDateDay(now), 'Thứ 2 (5/8)'],
  [getTimeOfDate(now), '9:5'],
  [getFullDate(now), '5/08/2024'],
])('a date is written as %s', (written, expected) => {
  expect(written).toBe(expected)
})

test('a missing or invalid date is never shown as today or as an error', () => {
  const invalid = new Date(Number.NaN)
  expect(d.formatDateDDMMYYYY(invalid)).toBe('')
  expect([undefined, null, '', 'abc', invalid].map((value) => d.convert_time_format(value, 'DD/MM'))).toEqual(
    Array(5).fill(''),
  )
  expect(d.get_display_day_of_week(invalid)).toBe('Thứ 7')
  expect([5, '2024-08-05', 'abc', null, Number.NaN].map(d.checkValidTime)).toEqual([
    ...[true, true],
    ...[false, false, false],
  ])
})

test('a timestamp carries local time and zone', () => {
  const date = new Date(2024, 7, 5, 0, 30, 0, 7)
  expect(d.convertJStoCwithString(date)).toBe('2024-08-05T00:30:00.007000-00:00')
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-420)
  expect(d.convertJStoCwithString(date)).toBe('2024-08-05T00:30:00.007000+07:00')
  jest.mocked(Date.prototype.getTimezoneOffset).mockReturnValue(210)
  expect(d.convertJStoCwithString(date)).toMatch(/-03:30$/)
})

describe('a text read with a layout', () => {
  const full = (date: Date | '') => d.formatDateFull(date)

  test('takes from the clock what the layout does not name', () => {
    expect(full('25/12/2024 08:30'.toDate('dd/mm/yyyy hh:ii'))).toBe('08:30:07 25/12/2024')
    expect(full('25 2024'.toDate('DD YYYY'))).toBe('09:05:07 25/08/2024')
    // The second "mm" is not read: minutes are "ii".
    expect(full('2024-12-25 08:30:00'.toDate('YYYY-MM-DD HH:mm:ss'))).toBe('08:05:00 25/12/2024')
    expect('25/12/2024'.toDate()).toBe('')
    expect(full('ab/12/2024'.toDate('dd/mm/yyyy'))).toBe('')
  })

  test('ignores the zone and gives no date without "-", "T" or "Z"', () => {
    const layout = 'yyyy-mm-ddThh:ii:ss'
    expect(d.convert_format_DateFull('2024-12-25T23:30:00Z', layout)).toBe('25/12/2024 23:30:00')
    expect(d.convertToDDMMYYYY('2024-12-25', 'yyyy-mm-dd')).toBe('25 - 12 - 2024')
    expect(d.convert_format_DDMMYY('25/12/2024', 'DD/MM/YYYY')).toBe('')
    expect(d.convert_string_to_date('25/12/2024', 'DD/MM/YYYY')).toMatch(/^2024-12-25T00:00:00/)
    expect([d.convert_string_to_date(''), d.convert_string_to_date(null)]).toEqual(['', null])
  })
})

test.each<[elapsed: number, long: string, withBefore: string]>([
  [-5 * MINUTE, 'Bây giờ', '0 giây trước'],
  [300, 'Bây giờ', '0 giây trước'],
  [40 * SECOND, '40 giây', '40 giây trước'],
  [5 * MINUTE, '5 phút', '5 phút trước'],
  [59 * MINUTE + 59_600, '59 phút', '59 phút trước'],
  [90 * MINUTE, '1 giờ', '1 giờ trước'],
  [24 * HOUR - MINUTE, '23 giờ', '23 giờ trước'],
  [30 * HOUR, 'Hôm qua 03:05', '03:05 Hôm qua'],
  [50 * HOUR, '03-08, 07:05', '07:05 03-08-2024'],
  [800 * 24 * HOUR, '28-05, 09:05', '09:05 28-05-2022'],
])('%d ms ago reads "%s" and "%s"', (elapsed, long, withBefore) => {
  expect(d.getDisplayTimeWithLongTime(ago(elapsed))).toBe(long)
  expect(d.calculatorCurrent(ago(elapsed))).toBe(withBefore)
})

test('delivery dates are named from today', () => {
  const days = ['2024-08-05T23:00:00', '2024-08-06', '2024-08-04', '2024-08-07', '', 5]
  expect(days.map(d.formatDateWithDayOfWeek)).toEqual([
    ...['Hôm nay (05/08)', 'Ngày mai (06/08)', 'Chủ Nhật (04/08)', 'Thứ Tư (07/08)', '', ''],
  ])
})

test('days to a date are calendar days', () => {
  const dates = ['2024-08-05T23:59:00', '2024-08-06T00:01:00', '2024-08-03', 'abc']
  expect(dates.map(d.getExpriedDay)).toEqual([0, 1, -2, 0])
  expect(d.calculateDifferenceDate(now, ago(36 * HOUR))).toBe(1)
  expect(d.calculateDifferenceDate(null, null)).toBe('')
})

test('durations', () => {
  const duration = 25 * HOUR + MINUTE + SECOND
  expect(d.convertMiliseconds(duration)).toEqual({ d: 1, h: 1, m: 1, s: 1 })
  expect(d.convertMiliseconds(duration, 'h')).toBe(25)
  expect([3725, 360_000].map(d.secondsToTime)).toEqual(['01:02:05', '100:00:00'])
})

test('the last seven days go back over the end of a month', () => {
  expect(d.get7Days()).toBe('05/08/2024,04/08/2024,03/08/2024,02/08/2024,01/08/2024,31/07/2024,30/07/2024')
})

test('whether a time has passed', async () => {
  await expect(d.checkExpriedTime('5/8/2024 09:05')).resolves.toBe(true)
  await expect(d.checkExpriedTime('5/8/2024 09:06')).resolves.toBe(false)
  await expect(d.checkExpriedTime('a/b/c d:e')).resolves.toBe(false)
  await expect(d.checkExpriedTime('5/8/2024')).rejects.toThrow()
  expect(d.compareSameOrBeforeWith2Day(now, ago(1))).toBe(true)
  expect(d.compareSameOrBeforeWith2Day(ago(1), now)).toBe(false)
  expect(d.compareSameOrBeforeWith2Day('abc', now)).toBe(true)
})

test('a list is grouped by day in the order of first appearance', () => {
  const [a, b, c] = ['2024-08-05T08:00:00', '2024-08-04T08:00:00', '2024-08-05T07:00:00'].map((time) => ({
    time,
  }))
  expect(d.sortGroupTime([a, b, c], 'time', 'title')).toEqual([
    { title: a.time, data: [a, c] },
    { title: b.time, data: [b] },
  ])
})

describe('a burst of calls', () => {
  const burst = (call: (n: number) => void) => {
    for (const n of [1, 2, 3]) {
      call(n)
      jest.advanceTimersByTime(50)
    }
  }

  test('runs once, after the last call', () => {
    const run = jest.fn()
    burst(debounce(run, 100))
    expect(run).not.toHaveBeenCalled()
    jest.advanceTimersByTime(50)
    expect(run.mock.calls).toEqual([[3]])
  })

  test('runs at the first call when immediate, and again after a quiet period', () => {
    const run = jest.fn()
    const limited = debounce(run, 100, true)
    burst(limited)
    jest.advanceTimersByTime(100)
    limited(4)
    expect(run.mock.calls).toEqual([[1], [4]])
    limited.stop()
    limited(5)
    expect(run).toHaveBeenCalledTimes(2)
  })
})
