import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { createRef } from 'react'
import { Text } from 'react-native'
import { PagedList, type PagedListHandle } from '../named/PagedList'
import { SearchableAlphabetList } from '../named/SearchableAlphabetList'
import { SearchableSectionList } from '../named/SearchableSectionList'
import { List } from './List'
import { groupByLetter } from './SectionIndexList'

interface Message {
  id: string
  read?: boolean
}

const texts = (pattern: RegExp) =>
  screen.queryAllByText(pattern).map((text) => [text.props.children].flat().join(''))

test('a paged list draws its rows anew when one is marked, replaced or removed', async () => {
  const list = createRef<PagedListHandle<Message>>()
  const remove = jest.fn((index: number) => list.current?.remove(index, 1))
  await render(
    <PagedList
      ref={list}
      refreshing
      dataKey="id"
      loadMoreMode="never"
      onRequest={(_loaded, done) => done([{ id: 'a' }, { id: 'b' }, { id: 'c' }])}
      renderItem={({ id, read }: Message, index) => (
        <Text onPress={() => remove(index)}>{`row ${id}${read ? ' read' : ''}`}</Text>
      )}
    />,
  )
  expect(texts(/row/)).toEqual(['row a', 'row b', 'row c'])
  await act(() =>
    runInAction(() => {
      const marked = list.current?.obs.list[1]
      if (marked) marked.read = true
    }),
  )
  expect(texts(/row/)).toEqual(['row a', 'row b read', 'row c'])
  await fireEvent.press(screen.getByText('row a'))
  await fireEvent.press(screen.getByText('row c'))
  expect(remove.mock.calls).toEqual([[0], [1]])
  expect(texts(/row/)).toEqual(['row b read'])
})

test('a row whose size is told late may have moved up meanwhile', async () => {
  const draw = (data: string[]) => (
    <List data={data} keyExtractor={(name) => name} renderItem={({ item }) => <Text>{item}</Text>} />
  )
  await render(draw(['Hull', 'Deck', 'Mast']))
  let cell = await screen.findByText('Mast')
  while (!cell.props.onLayout) cell = cell.parent as typeof cell
  const { onLayout } = cell.props
  await screen.rerender(draw(['Deck', 'Mast']))
  expect(() => onLayout({ nativeEvent: { layout: { width: 400, height: 80 } } })).not.toThrow()
})

test('a row that cannot be drawn is one line among the others, until it can be, or its place has another record', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  jest.spyOn(console, 'warn').mockImplementation()
  const name = ({ item }: { item: { name?: string } }) => <Text>{`ship ${item.name?.toUpperCase()}`}</Text>
  const draw = (second: object) => (
    <List data={[{ name: 'Ada' }, second, { name: 'Eve' }]} renderItem={name} />
  )
  await render(draw({ name: 7 }))
  expect(texts(/ship|shown/)).toEqual(['ship ADA', 'This cannot be shown.', 'ship EVE'])
  const mended = { name: 7 as unknown }
  await screen.rerender(draw(mended))
  expect(texts(/ship|shown/)).toEqual(['ship ADA', 'This cannot be shown.', 'ship EVE'])
  mended.name = 'Bo'
  await screen.rerender(draw(mended))
  expect(texts(/ship|shown/)).toEqual(['ship ADA', 'ship BO', 'ship EVE'])
})

test('a failed list can be tried again', async () => {
  const onRequest = jest.fn().mockImplementationOnce((_loaded, done) => done(null))
  onRequest.mockImplementation((_loaded, done) => done([]))
  await render(<PagedList refreshing onRequest={onRequest} emptyHint="MS_no_order" renderItem={() => null} />)
  await fireEvent.press(await screen.findByText('Refresh'))
  expect(await screen.findByText(/order/)).toBeTruthy()
})

test('records that share a key for drawing are all shown, and the screen keeps its own footer', async () => {
  const list = createRef<PagedListHandle<Message>>()
  await render(
    <PagedList
      ref={list}
      refreshing
      keyExtractor={() => 'message'}
      onRequest={(loaded, done) => done(loaded < 2 ? [{ id: `${loaded}` }] : [])}
      renderItem={({ id }: Message) => <Text>{`row ${id}`}</Text>}
      ListFooterComponent={<Text>Terms apply</Text>}
    />,
  )
  await screen.findByText('row 1')
  expect(texts(/row|Terms/)).toEqual(['row 0', 'row 1', 'Terms apply'])
})

test.each([
  [{}, ['#: 7 Seas,上海', 'A: Åland,apple,Avocado', 'Z: Zoo']],
  [{ rest: '*' }, ['A: Åland,apple,Avocado', 'Z: Zoo', '*: 7 Seas,上海']],
  [{ pinyin: true }, ['#: 7 Seas', 'A: Åland,apple,Avocado', 'S: 上海', 'Z: Zoo']],
])('names grouped with %j', (options, expected) => {
  const names = ['Zoo', '上海', 'apple', 'Avocado', '7 Seas', 'Åland']
  const sections = groupByLetter(names, (name) => name, options)
  expect(sections.map(({ key, data }) => `${key}: ${data}`)).toEqual(expected)
})

const countries = [
  { id: '1', name: 'Singapore', code: '65' },
  { id: '2', name: 'Zambia', code: '260' },
]

test.each([
  ['a list under letters', '+6', ['Singapore']],
  ['sections', '+6', []],
  ['sections', 'zam', ['Zambia']],
])('%s searched for "%s"', async (kind, text, found) => {
  await render(
    kind === 'sections' ? (
      <SearchableSectionList sections={groupByLetter(countries, ({ name }) => name)} itemSubTextKey="code" />
    ) : (
      <SearchableAlphabetList
        data={countries}
        textPropertyName="name"
        phonecodePropertyName="code"
        searchEnable
      />
    ),
  )
  await fireEvent.changeText(screen.getByLabelText('Search'), text)
  expect(countries.filter(({ name }) => screen.queryByText(name)).map(({ name }) => name)).toEqual(found)
})
