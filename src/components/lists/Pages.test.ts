import { quietly } from '@/core/request/quietly'
import { scriptErrors } from '@/platform/scriptErrors'
import { type LoadedPage, type LoadPage, Pages } from './Pages'

interface Row {
  id?: number
  name?: string
}
const rows = (...ids: number[]): Row[] => ids.map((id) => ({ id }))
const ids = (pages: Pages<Row>) => pages.list.map(({ id }) => id)
const idOf = ({ id }: Row) => id

/** Answers page by page; what is missing has failed. */
function source(...answers: (LoadedPage<Row> | undefined)[]) {
  const asked: unknown[] = []
  const load: LoadPage<Row> = async (at) => {
    asked.push(at)
    return answers.shift()
  }
  return { asked, load }
}

test('a failed page is asked for again, and none is skipped', async () => {
  const { asked, load } = source({ rows: rows(1, 2) }, undefined, { rows: rows(3, 4) })
  const pages = new Pages(load)
  await pages.refresh()
  await pages.more()
  expect(pages.status).toBe('failed')
  await pages.more()
  expect(asked.slice(1)).toEqual([
    { loaded: 2, page: 2 },
    { loaded: 2, page: 2 },
  ])
  expect(ids(pages)).toEqual([1, 2, 3, 4])
})

test.each([
  ['that cannot be read', () => Promise.reject(new Error('no list'))],
  ['without a list', async () => ({ rows: undefined, total: 1 })],
])('a reply %s has failed, and the rows of before stay', async (_, reply) => {
  scriptErrors.setHandler(() => {})
  const load = jest.fn<Promise<LoadedPage<Row>>, []>().mockResolvedValueOnce({ rows: rows(1), total: 1 })
  load.mockImplementation(reply)
  const pages = new Pages(load)
  await pages.refresh()
  expect(await pages.pull()).toBe(false)
  expect([ids(pages), pages.status]).toEqual([[1], 'end'])
  const empty = new Pages(load)
  await empty.refresh()
  expect(empty.status).toBe('failed')
})

test('a refresh overtakes the page that is under way, which is then asked for again', async () => {
  const answers: ((page?: LoadedPage<Row>) => void)[] = []
  const pages = new Pages<Row>(() => new Promise((resolve) => answers.push(resolve)))
  const first = pages.refresh()
  answers[0]?.({ rows: rows(1) })
  await first
  const older = pages.more()
  const ignored = pages.more()
  const newer = pages.refresh()
  answers[2]?.({ rows: rows(9) })
  await newer
  answers[1]?.({ rows: rows(2) })
  await Promise.all([older, ignored])
  expect([ids(pages), pages.page, pages.status]).toEqual([[9], 1, 'more'])
  // Whatever came of the refresh.
  const failed = pages.refresh()
  answers[4]?.()
  await failed
  answers[5]?.({ rows: rows(10) })
  await new Promise(process.nextTick)
  expect([ids(pages), pages.page, pages.status]).toEqual([[9, 10], 2, 'idle'])
  expect(answers).toHaveLength(6)
})

test('a list that is renewed keeps its pages, and says nothing meanwhile', async () => {
  const { load } = source(
    ...[rows(1, 2), rows(3, 4), rows(0, 1), rows(2, 3), rows(5)].map((page) => ({ rows: page })),
  )
  const pages = new Pages(load, { idOf })
  await pages.refresh()
  await pages.more()
  const renewed = pages.refresh()
  expect([ids(pages), pages.status]).toEqual([[1, 2, 3, 4], 'idle'])
  await renewed
  expect([ids(pages), pages.page]).toEqual([[0, 1, 2, 3], 2])
  await pages.more()
  expect(ids(pages)).toEqual([0, 1, 2, 3, 5])
})

test('on a slow line, notices do not keep a list from coming', async () => {
  const answers: ((page?: LoadedPage<Row>) => void)[] = []
  const pages = new Pages<Row>(() => new Promise((resolve) => answers.push(resolve)))
  const first = pages.refresh()
  const renewed = ['a notice', 'another'].map(() => quietly(pages.refresh))
  answers[0]?.({ rows: rows(1) })
  await first
  expect(ids(pages)).toEqual([1])
  await new Promise(process.nextTick)
  answers[1]?.({ rows: rows(2) })
  await Promise.all(renewed)
  expect([ids(pages), answers.length]).toEqual([[2], 2])
})

test('a list that has failed says so, however often notices come', async () => {
  const answers: ((page?: LoadedPage<Row>) => void)[] = []
  const pages = new Pages<Row>(() => new Promise((resolve) => answers.push(resolve)))
  const first = pages.refresh()
  const renewed = quietly(pages.refresh)
  answers[0]?.()
  await first
  await new Promise(process.nextTick)
  expect([answers.length, pages.status]).toEqual([2, 'failed'])
  answers[1]?.({ rows: rows(1) })
  await renewed
  expect([ids(pages), pages.status]).toEqual([[1], 'idle'])
})

test('a list does not grow by being renewed where all that it holds comes at once', async () => {
  const pages: Pages<Row> = new Pages(async ({ loaded }) => {
    const count = loaded ? 2 : Math.max(pages.list.length, 2)
    return { rows: rows(...Array.from({ length: count }, (_, index) => loaded + index)) }
  })
  await pages.refresh()
  await pages.more()
  await pages.refresh()
  expect(ids(pages)).toEqual([0, 1, 2, 3])
})

test.each<[string, LoadedPage<Row>, LoadedPage<Row>, (number | undefined)[], string]>([
  ['an empty page', { rows: rows(1, 2) }, { rows: [] }, [1, 2], 'end'],
  ['the last of all rows', { rows: rows(1, 2) }, { rows: rows(3), total: 3 }, [1, 2, 3], 'end'],
  ['the last of all pages', { rows: rows(1, 2) }, { rows: rows(3), totalPage: 2 }, [1, 2, 3], 'end'],
  ['the same rows once more', { rows: rows(1, 2) }, { rows: rows(2, 1) }, [1, 2], 'end'],
  ['rows that moved on by one', { rows: rows(1, 2) }, { rows: rows(2, 3) }, [1, 2, 3], 'idle'],
])('after %s', async (_, first, second, held, status) => {
  const pages = new Pages(source(first, second).load, { idOf })
  await pages.refresh()
  await pages.more()
  expect([ids(pages), pages.status]).toEqual([held, status])
})

test('rows without a key end when the first page comes again', async () => {
  const answer = { rows: [{ name: 'Master' }, { name: 'Cook' }] }
  const pages = new Pages<Row>(async () => answer, { idOf })
  await pages.refresh()
  await pages.more()
  expect([pages.list.length, pages.status]).toEqual([2, 'end'])
})

test('rows that were put in stay: neither the first answer nor the next page replaces them', async () => {
  const { asked, load } = source({ rows: rows(1) }, { rows: rows(9) })
  const pages = new Pages(load)
  const first = pages.refresh()
  pages.replace(rows(7, 8))
  await first
  await pages.more()
  expect(ids(pages)).toEqual([7, 8, 9])
  expect(asked.at(-1)).toEqual({ loaded: 2, page: 2 })
})

test('a failure keeps the rows of the same question, and drops those of another', async () => {
  const pages = new Pages(source({ rows: rows(1) }, undefined, undefined).load)
  await pages.refresh()
  await pages.refresh()
  expect([ids(pages), pages.status]).toEqual([[1], 'idle'])
  await pages.restart()
  expect([ids(pages), pages.status]).toEqual([[], 'failed'])
})

test.each([
  ['with an id', { idOf }],
  ['without one', {}],
])('no row is skipped or held twice when one is removed: rows %s', async (_, options) => {
  let kept = [1, 2, 3, 4, 5, 6, 7]
  const pages = new Pages<Row>(
    async ({ page }) => ({ rows: rows(...kept.slice(page * 3 - 3, page * 3)) }),
    options,
  )
  const drop = (id: number) => {
    kept = kept.filter((other) => other !== id)
    pages.remove(ids(pages).indexOf(id))
  }
  await pages.refresh()
  drop(2)
  await pages.more()
  expect(ids(pages)).toEqual([1, 3, 4])
  const underWay = pages.more()
  drop(3)
  await underWay
  for (let more = 0; more < 3; more++) await pages.more()
  expect([ids(pages), pages.status]).toEqual([[1, 4, 5, 6, 7], 'end'])
})
