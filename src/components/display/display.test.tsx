import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { imageViewer } from '@/core/feedback/imageViewer'
import { FILE_BUCKET_URL } from '@/core/settings/ApiEndpoints'
import { CountTabBar } from '../named/CountTabBar'
import { DownloadProgressBar } from '../named/DownloadProgressBar'
import { NameCountTabBar } from '../named/NameCountTabBar'
import { MSProductPriceComponent } from '../named/PriceText'
import { SegmentedControl, type SegmentedControlHandle } from '../named/SegmentedControl'
import { SegmentTabBar } from '../named/SegmentTabBar'
import { TwoColumnLayout } from '../named/TwoColumnLayout'
import { ArticleBody } from './ArticleBody'
import { FittingText } from './FittingText'
import { GridLayout } from './GridLayout'
import { Tabs } from './Tabs'
import { TagGroup } from './TagGroup'

const selectedTab = () => screen.getByRole('tab', { selected: true }).props.accessibilityLabel

test('tabs follow a swipe, and report their page once', async () => {
  const pageIndex = jest.fn()
  const goToPage = jest.fn()
  const bars = (activeTab: number) => (
    <NameCountTabBar
      tabs={[0, 1, 2]}
      tabsName={['Open', 'Fixed', 'All']}
      countArray={[3]}
      activeTab={activeTab}
      goToPage={goToPage}
      pageIndex={pageIndex}
    />
  )
  const { rerender } = await render(bars(0))
  await rerender(bars(0))
  await rerender(bars(1))
  expect(selectedTab()).toBe('Fixed 0')
  await fireEvent.press(screen.getByText('All 0'))
  await rerender(bars(2))
  expect(pageIndex.mock.calls).toEqual([[0], [1], [2]])
  expect(goToPage.mock.calls).toEqual([[2]])

  await rerender(<SegmentTabBar tabs={['Buy', 'Sell']} activeTab={0} />)
  await rerender(<SegmentTabBar tabs={['Buy', 'Sell']} activeTab={1} />)
  expect(selectedTab()).toBe('Sell')
})

test('a tab bar with counts reports presses, and swipes unless told not to', async () => {
  const calls: string[] = []
  const report = (name: string) => (index: number) => calls.push(`${name} ${index}`)
  const bar = (activeTab: number, disableReceivePropsPageIndex = false) => (
    <CountTabBar
      tabs={[0, 1, 2]}
      tabsName={['lang_Port', 'Fixed', 'All']}
      activeTab={activeTab}
      disableReceivePropsPageIndex={disableReceivePropsPageIndex}
      goToPage={report('goToPage')}
      pageIndex={report('pageIndex')}
      pageToIndex={report('pageToIndex')}
    />
  )
  const { rerender } = await render(bar(0))
  await fireEvent.press(screen.getByText('Fixed'))
  await rerender(bar(1))
  expect(calls.splice(0)).toEqual(['goToPage 1', 'pageIndex 1', 'pageToIndex 1'])
  await rerender(bar(2))
  expect(calls.splice(0)).toEqual(['pageToIndex 2', 'pageIndex 2'])
  await rerender(bar(0, true))
  expect(selectedTab()).toBe('Port 0')
  expect(calls).toEqual([])
})

test('a switch that is not enabled only follows its caller', async () => {
  const onChange = jest.fn()
  const ref = createRef<SegmentedControlHandle>()
  const control = (selectedIndex: number, enable: boolean) => (
    <SegmentedControl
      ref={ref}
      values={['Buy', 'Sell']}
      selectedIndex={selectedIndex}
      enable={enable}
      onSegmentControlChanged={onChange}
    />
  )
  const { rerender } = await render(control(0, false))
  await fireEvent.press(screen.getByText('Sell'))
  expect(selectedTab()).toBe('Buy')
  await rerender(control(1, true))
  await act(async () => ref.current?.select(1))
  expect(selectedTab()).toBe('Sell')
  expect(onChange.mock.calls).toEqual([[1]])
})

test.each([
  [true, [true, true, false]],
  [false, [false, true, false]],
])(
  'chips keep the choice in the records of their caller (several at once: %s)',
  async (multiselect, checked) => {
    const tags = [
      { name: 'Tanker', checked: true },
      { name: 'Gas', checked: false },
      { name: 'LNG', checked: false },
    ]
    const onItemPress = jest.fn()
    await render(<TagGroup dataValue={tags} multiselect={multiselect} onItemPress={onItemPress} />)
    await fireEvent.press(screen.getByText('Gas'))
    expect(tags.map((tag) => tag.checked)).toEqual(checked)
    expect(screen.getByRole('checkbox', { name: 'Gas', checked: true })).toBeTruthy()
    expect(onItemPress).toHaveBeenCalledWith({ index: 1, data: tags })
  },
)

test('an item shares a row, unless it opens one that it takes whole', async () => {
  const whole = { oneColumn: true }
  const draw = async (data: object[]) => {
    const places: string[] = []
    await render(
      <TwoColumnLayout
        data={data}
        renderChild={({ childIndex, lineIndex, position }) => {
          places.push(`${childIndex}: ${lineIndex}/${position}`)
          return null
        }}
      />,
    )
    return places
  }
  expect(await draw([{}, {}, whole, {}])).toEqual(['0: 0/0', '1: 0/1', '2: 2/-1', '3: 2/0'])
  expect(await draw([{}, whole])).toEqual(['0: 0/0', '1: 0/1'])
})

test('a grid hands each cell its own position', async () => {
  await render(
    <GridLayout
      flat={false}
      data={['a', 'b', 'c', 'd', 'e', 'f']}
      renderItem={({ item, index }) => <Text>{`${item}${index}`}</Text>}
    />,
  )
  expect(screen.getAllByText(/^\w\d$/).map((cell) => cell.props.children)).toEqual([
    'a0',
    'b1',
    'c2',
    'd3',
    'e4',
    'f5',
  ])
})

test('a price reads as an amount, or asks for a quotation', async () => {
  const { rerender } = await render(<MSProductPriceComponent price={1234.5} uom="MT" isDef />)
  expect(screen.getByText('USD 1,234.50 + / MT')).toBeTruthy()
  for (const none of [{ price: 1234.5, isRFQ: true }, { price: 5, priceType: 'Quote' }, { isDef: true }]) {
    await rerender(<MSProductPriceComponent {...none} uom="MT" />)
    expect(screen.getByText('Ask for Quote')).toBeTruthy()
  }
})

test('a download shows and reports whole percentages, up to the end', async () => {
  const onProgress = jest.fn()
  const bar = (progress: number, size = 200) => (
    <DownloadProgressBar size={size} progress={progress} onProgress={onProgress} />
  )
  const { rerender } = await render(bar(59))
  expect(screen.getByText('Downloading 29%')).toBeTruthy()
  await rerender(bar(250))
  expect(screen.getByText('100%')).toBeTruthy()
  expect(onProgress.mock.calls).toEqual([[29], [100]])
  await rerender(bar(0, 0))
  expect(screen.queryByText(/%/)).toBeNull()
})

test('tabs and chips with one text come and go by their place', async () => {
  const group = (labels: string[]) => (
    <>
      <Tabs look="segments" labels={labels} selected={0} onSelect={() => undefined} />
      <TagGroup dataValue={labels} />
    </>
  )
  jest.spyOn(console, 'error').mockImplementation(() => {})
  await render(group(['Open', 'Open', 'Closed']))
  await screen.rerender(group(['Closed']))
  expect(screen.queryByText('Open')).toBeNull()
})

test('a tab that has come without its name takes nothing from the others', async () => {
  await render(<Tabs look="stacked" labels={[undefined, 'Deck']} selected={0} onSelect={() => undefined} />)
  expect(screen.getAllByRole('tab')).toHaveLength(2)
  screen.getByText('Deck')
})

test('an article links to web pages and mail, and to nothing else', async () => {
  const text = 'Read **[our rules](https://harborly.example/rules)**, or [call](tel:123) us'
  await render(<ArticleBody text={text} />)
  expect(screen.getAllByRole('link').map((link) => link.props.children)).toEqual(['our rules'])
  screen.getByText(/, or call us/)
})

test('a picture in an article loads at a press when a stranger keeps it, and only then fills the screen', async () => {
  const [own, strange] = [`${FILE_BUCKET_URL}quay.png`, 'https://stranger.example/pixel.png']
  await render(<ArticleBody text={`- ![](${own})\n- Our quay ![](${strange}) at noon`} />)
  const loads = () => JSON.stringify(screen.toJSON()).includes(strange)
  await fireEvent.press(screen.getByRole('button', { name: 'Pictures' }))
  expect([imageViewer.images, loads()]).toEqual([[{ url: own }], false])
  await fireEvent.press(screen.getByRole('button', { name: 'Show Picture' }))
  expect(loads()).toBe(true)
  await fireEvent.press(screen.getAllByRole('button', { name: 'Pictures' })[1] as never)
  expect(imageViewer.images[imageViewer.index]).toEqual({ url: strange })
})

test('a tab says no number before anybody has counted, and keeps its place', async () => {
  await render(
    <Tabs look="stacked" labels={['Open', 'All']} counts={[undefined, 0]} selected={0} onSelect={() => {}} />,
  )
  expect(screen.getAllByRole('tab').map((tab) => tab.props.accessibilityLabel)).toEqual(['Open', 'All 0'])
  expect(screen.getByText('\u00a0')).toBeTruthy()
})

test('the names of a row are written alike, and none is smaller than it has to be', async () => {
  const row = ['Home', 'Messages', 'Service Centre and more']
  await render(
    <View>
      {row.map((name) => (
        <FittingText key={name} row={row} room={72} fontSize={11} numberOfLines={1}>
          {name}
        </FittingText>
      ))}
    </View>,
  )
  const sizeOf = (name: string) => StyleSheet.flatten(screen.getByText(name).props.style).fontSize
  expect(row.map(sizeOf)).toEqual([10, 10, 9])
})
