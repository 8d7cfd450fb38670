import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observable, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import type { LoadedPage } from '@/components/lists/Pages'
import { DeviceEvents } from '@/core/events/Emitter'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onEvent, onReturn, useRefresh } from '../page/useRefresh'
import { KeptPages } from './KeptPages'
import { ListSearch } from './ListSearch'
import { ListSearchPage } from './ListSearchPage'
import { SearchHistory } from './SearchHistory'
import { StatusLists } from './StatusLists'
import { StatusListsView } from './StatusListsView'

const renderItem = (row: string) => <Text>{row}</Text>
const TITLES = ['BU_New_Orders', 'BU_Unpaid_Orders']
const tab = (index: number) => screen.getAllByRole('tab')[index] as never

/** What was asked of the lists of a hub. */
const asked: string[] = []
const listsOf = (statuses: string[]) =>
  new StatusLists<string>(statuses, async (status) => {
    asked.push(status)
    return { rows: [`order ${status}`], total: 1 }
  })
const bunkers = listsOf(['O', 'U'])
const cargoes = listsOf(['OPEN', 'ALL'])

const told = { focus: [] as (() => void)[], blur: [] as (() => void)[] }
const navigation = {
  addListener(event: 'focus' | 'blur', run: () => void) {
    told[event].push(run)
    return () => {}
  },
} as unknown as ScreenNavigation
const comeBack = () =>
  act(async () => {
    for (const run of [...told.blur, ...told.focus]) run()
  })

const Orders = ({ lists }: { lists: StatusLists<string> }) => {
  useRefresh(() => lists.reload(lists.selected), onReturn(navigation))
  useRefresh((index: number) => lists.reload(index), onEvent('posted'))
  return <StatusListsView lists={lists} titles={TITLES} list={() => ({ renderItem })} />
}

test('lists of a hub load when first shown, on return when in sight, and by events in any case', async () => {
  const hub = observable({ selected: 0 })
  const Hub = observer(() => (
    <KeptPages
      count={2}
      selected={hub.selected}
      render={(index) => <Orders lists={index ? cargoes : bunkers} />}
    />
  ))
  await render(<Hub />)
  expect(await screen.findByText('order O')).toBeTruthy()
  expect(asked.splice(0)).toEqual(['O'])

  await fireEvent.press(tab(1))
  expect(await screen.findByText('order U')).toBeTruthy()
  await comeBack()
  expect(asked.splice(0)).toEqual(['U', 'U'])

  await act(async () => runInAction(() => (hub.selected = 1)))
  expect(await screen.findByText('order OPEN')).toBeTruthy()
  await comeBack()
  expect(asked.splice(0)).toEqual(['OPEN', 'OPEN'])

  // The bunkers are hidden, and the second tab of the cargoes has never been shown.
  await act(async () => DeviceEvents.publish('posted', 1))
  expect(asked.splice(0)).toEqual(['U'])

  // They have missed that the user came back.
  await act(async () => runInAction(() => (hub.selected = 0)))
  expect(asked).toEqual(['U'])
})

/** Requests that the test answers, in any order. */
function server() {
  const asked: string[] = []
  const answers: ((page?: LoadedPage<string>) => void)[] = []
  const load = (what: string) => {
    asked.push(what)
    return new Promise<LoadedPage<string> | undefined>((resolve) => answers.push(resolve))
  }
  const answer = (index: number, ...rows: string[]) =>
    act(async () => answers[index]?.(rows.length ? { rows, total: rows.length } : undefined))
  return { asked, answer, load }
}

test('late answers stay in their own tab, and out of a new filter', async () => {
  let filter = 'tankers'
  const { answer, asked, load } = server()
  const lists = new StatusLists<string>(['open', 'closed'], (status) => load(`${status} ${filter}`))
  await render(<StatusListsView lists={lists} titles={TITLES} list={() => ({ renderItem })} />)
  await fireEvent.press(tab(1))
  await answer(1, 'closed tanker')
  await answer(0, 'open tanker')
  expect(screen.getByText('closed tanker')).toBeTruthy()
  expect(screen.queryByText('open tanker')).toBeNull()

  filter = 'bulkers'
  await act(async () => lists.reload(1))
  filter = 'gas'
  await act(async () => lists.restart(1))
  await answer(2, 'closed bulker')
  expect(screen.queryByText('closed bulker')).toBeNull()
  expect(asked.slice(1)).toEqual(['closed tankers', 'closed bulkers', 'closed gas'])
  // The tankers would pass for gas carriers.
  await answer(3)
  expect(screen.queryByText('closed tanker')).toBeNull()
  await fireEvent.press(await screen.findByText('Refresh'))
  await answer(4, 'gas carrier')
  expect(screen.getByText('gas carrier')).toBeTruthy()
})

test('after another screen every tab is loaded again, each when it is shown', async () => {
  const { answer, asked, load } = server()
  const lists = new StatusLists<string>(['open', 'closed'], load)
  await render(<StatusListsView lists={lists} titles={TITLES} list={() => ({ renderItem })} />)
  await answer(0, 'one')
  await fireEvent.press(tab(1))
  await answer(1, 'two')
  await act(async () => lists.renew())
  expect(asked.splice(0)).toEqual(['open', 'closed', 'closed'])
  await fireEvent.press(tab(0))
  await fireEvent.press(tab(1))
  // Nobody counts them.
  expect(asked).toEqual(['open', 'closed'])
})

test('where an order has moved, its new tab loads again when it is shown, and so does that of all', async () => {
  const asked: string[] = []
  let unpaid = 0
  const lists = new StatusLists<string>(['OPEN', 'UNPAID', 'CLOSED', 'APP_ALL'], async (status) => {
    asked.push(status)
    const counts = { OPEN: 2 - unpaid, UNPAID: unpaid, CLOSED: 0, APP_ALL: 2 }
    return { rows: [], countStatuses: Object.entries(counts).map(([tab, count]) => ({ status: tab, count })) }
  })
  await Promise.all(lists.pages.map((pages) => pages.refresh()))
  asked.length = 0
  unpaid = 1
  await lists.pages[0]?.refresh()
  for (const index of [3, 2, 1, 0]) await act(async () => lists.show(index))
  expect(asked).toEqual(['OPEN', 'APP_ALL', 'UNPAID'])
  expect(lists.counts).toEqual([1, 1, 0, 2])
})

test('nobody sees the numbers of the user before, however late they come', async () => {
  const lists = new StatusLists<string>(['OPEN'], async () => ({
    rows: ['order'],
    countStatuses: [{ status: 'OPEN', count: 3, remind: 1 }],
  }))
  const late = lists.pages[0]?.refresh()
  lists.forget()
  await late
  expect([lists.counts, lists.marks, lists.pages[0]?.list]).toEqual([undefined, [], []])
})

test('a search that was sent off is found in the history; what was only typed is not', async () => {
  const { answer, load } = server()
  const open = () => new ListSearch<string>(load, new SearchHistory('TestHistory'))
  const first = open()
  first.search('sing')
  first.search(' singapore ')
  first.submit('singapore ')
  await first.history?.load()
  await act(async () => open().submit('rotterdam'))

  const search = open()
  await render(<ListSearchPage navigation={navigation} search={search} renderItem={renderItem} />)
  expect(await screen.findAllByRole('button', { name: /sing|rott/ })).toHaveLength(2)
  await fireEvent.press(screen.getByText('singapore'))
  await answer(3, 'an offer in Singapore')
  expect(screen.getByText('an offer in Singapore')).toBeTruthy()
  expect(screen.getByDisplayValue('singapore')).toBeTruthy()
  await act(async () => search.search(''))
  expect(screen.getByText('rotterdam')).toBeTruthy()
})
