import { Pages } from '@/components/lists/Pages'
import { quietly } from '@/core/request/quietly'
import { BillChoice } from './BillChoice'

test.each([
  ['all bills, also where the list renews itself while they come', 'refresh', 45],
  ['none of those that another filter brings meanwhile', 'restart', 0],
] as const)('"All" ticks %s', async (_, step, total) => {
  const bills = Array.from({ length: 45 }, (_row, id) => ({ id }))
  const pause = (time: number) => new Promise((next) => setTimeout(next, time))
  const pages = new Pages(async ({ page }) => {
    await pause(20)
    return { rows: bills.slice((page - 1) * 10, page * 10) }
  })
  const choice = new BillChoice(pages, () => 1)
  await pages.refresh()
  const all = choice.toggleAll()
  await pause(30)
  await quietly(() => pages[step]())
  await all
  expect(choice.total).toBe(total)
})
