const twoDigits = (number: number | string) => String(number).padStart(2, '0')

/** Writes a time by a pattern of its own: y year, M month, d day, h hour, m minute, s second, q quarter, S ms. */
export function formatDate(time: number | string, pattern = 'yyyy-MM-dd hh:mm') {
  const date = new Date(Number.parseInt(String(time), 10))
  const tokens = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor((date.getMonth() + 3) / 3),
    S: date.getMilliseconds(),
  }
  return Object.entries(tokens).reduce(
    (text, [letter, value]) =>
      text.replace(new RegExp(`${letter}+`), (run) => (run.length > 1 ? twoDigits(value) : String(value))),
    pattern.replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length)),
  )
}

/** "3" becomes "03". */
export const dateCompletion = twoDigits

interface PickerOption {
  value: string
  label: string
  children: PickerOption[]
}

const FIRST_YEAR = 1990

const options = (last: number, unit: string, children: (number: number) => PickerOption[]) =>
  Array.from({ length: last }, (_, index) => index + 1).map((number) => ({
    value: dateCompletion(number),
    label: `${number}${unit}`,
    children: children(number),
  }))

/** Years, months and days from 1990 until this day next year. */
export function getDateData(): PickerOption[] {
  const today = new Date()
  const lastYear = today.getFullYear() + 1
  return Array.from({ length: lastYear - FIRST_YEAR + 1 }, (_, index) => FIRST_YEAR + index).map((year) => {
    const lastMonth = year === lastYear ? today.getMonth() + 1 : 12
    const months = options(lastMonth, '月', (month) => {
      const days = new Date(year, month, 0).getDate()
      const isLast = year === lastYear && month === lastMonth
      return options(isLast ? Math.min(today.getDate(), days) : days, '日', () => [])
    })
    return { value: String(year), label: `${year}年`, children: months }
  })
}
