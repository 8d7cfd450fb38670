import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react'
import { type ScrollView, Text, View } from 'react-native'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { Picture } from '@/components/look/Picture'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { AlphabetSectionList } from '../named/AlphabetSectionList'
import { GridRefreshList } from '../named/GridRefreshList'
import { GroupedCollapsibleList, type GroupedCollapsibleListHandle } from '../named/GroupedCollapsibleList'
import { ListBaseView } from '../named/ListBaseView'
import { PagedList } from '../named/PagedList'
import { RefreshListView } from '../named/RefreshListView'
import { SearchableAlphabetList } from '../named/SearchableAlphabetList'
import { SelectableList } from '../named/SelectableList'
import { PortSearchPanel } from '../select/PortSearchPanel'
import { DEFAULT_EMPTY_VIEW, PortSectionList } from '../select/PortSectionList'
import { List } from './List'
import { ListFailedFooter, ListLoadingFooter } from './ListLoadingFooter'
import { groupByLetter } from './SectionIndexList'
import { SwipeActionRow, SwipeableRow } from './SwipeableRow'

interface Vessel {
  id: string
  name: string
}

const names = ['Northern Light', 'Baltic Star', 'Pacific Trader', 'apollo', 'Ålesund Bay', 'Zephyr', '7 Seas']
const vessels = (count: number, from = 0) =>
  Array.from({ length: count }, (_, index): Vessel => {
    const number = from + index
    return { id: String(number), name: `${names[number % names.length]} ${number + 1}` }
  })

const countries = [
  ['Singapore', '新加坡', 'SG', '65'],
  ['China', '中国', 'CN', '86'],
  ['Greece', '希腊', 'GR', '30'],
  ['Norway', '挪威', 'NO', '47'],
  ['South Africa', '南非', 'ZA', '27'],
  ['Saint Vincent and the Grenadines', '圣文森特和格林纳丁斯', 'VC', '1784'],
  ['Brazil', '巴西', 'BR', '55'],
  ['Denmark', '丹麦', 'DK', '45'],
  ['Spain', '西班牙', 'ES', '34'],
].map(([name = '', nameZh = '', iso = '', phonecode = '']) => ({ id: iso, name, nameZh, iso, phonecode }))
const sections = groupByLetter(countries, ({ name }) => name)
const letters = [{ key: '#' }, ...sections.map(({ key }) => ({ key }))]

const nothing = () => {}
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))
const Room = ({ children, height = 560 }: { children: ReactNode; height?: number }) => (
  <View style={{ height }}>{children}</View>
)
const row = ({ name }: Vessel) => <FieldRow value={name} extra="Bulk carrier" onPress={nothing} />

const pictured = ({ item }: { item: Vessel }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 }}>
    <Picture
      source={{ uri: `${SOURCE_URL}/pictures/scene/144/96/${item.id}.svg` }}
      recyclingKey={item.id}
      style={{ width: 72, height: 48, borderRadius: 8 }}
    />
    <Text>{item.name}</Text>
  </View>
)

function Groups() {
  const list = useRef<GroupedCollapsibleListHandle<{ group: string; children: string[] }>>(null)
  useEffect(() => {
    list.current?.reloadData([
      { group: 'Crew wages', children: ['Master', 'Chief officer'] },
      { group: 'Other cost', children: ['Travel'] },
    ])
  }, [])
  return (
    <GroupedCollapsibleList
      ref={list}
      openOptions
      renderGroupHeader={(_index, name, isOpen) => <FieldRow value={name} end={isOpen ? 'none' : 'down'} />}
      renderChildrenLayout={(_index, { children }) =>
        children.map((text) => <FieldRow key={text} label={text} />)
      }
    />
  )
}

function Opened() {
  const row = useRef<ScrollView>(null)
  useEffect(() => {
    const timer = setTimeout(() => row.current?.scrollToEnd({ animated: false }), 100)
    return () => clearTimeout(timer)
  }, [])
  return (
    <SwipeActionRow ref={row} buttons={['Mark as read', 'Delete']} buttonColors={[AppColors.grey2]}>
      <FieldRow value="Opened" extra="To its buttons" />
    </SwipeActionRow>
  )
}

function Choice() {
  const [ports, setPorts] = useState([
    { ...(countries[6] as (typeof countries)[0]), checkedDisabled: true },
    { ...(countries[1] as (typeof countries)[0]), checkedDisabled: false },
  ])
  return (
    <PortSectionList
      sections={sections}
      multipleSelected
      selectedItems={ports}
      multipleSelectedCallback={(port, wasSelected) =>
        setPorts(
          wasSelected ? ports.filter(({ id }) => id !== port.id) : [...ports, port as (typeof ports)[0]],
        )
      }
    />
  )
}

export const samples: Record<string, () => ReactElement> = {
  List: () => (
    <Room>
      <List data={vessels(10_000)} keyExtractor={({ id }) => id} renderItem={pictured} />
    </Room>
  ),
  PagedList: () => (
    <Room>
      <PagedList
        refreshing
        dataKey="id"
        onRequest={async (loaded, done) => {
          await pause(800)
          done(loaded < 30 ? vessels(10, loaded) : [])
        }}
        renderItem={row}
      />
    </Room>
  ),
  'PagedList, failed and empty': () => (
    <Room>
      <PagedList refreshing onRequest={(_loaded, done) => done()} renderItem={row} />
      <PagedList refreshing onRequest={(_loaded, done) => done([])} renderItem={row} />
    </Room>
  ),
  GridRefreshList: () => (
    <Room>
      <GridRefreshList<Vessel>
        multiColumn
        onRequest={(page, done) => done(page, vessels(10, page * 10), 40)}
        renderGridItem={({ item }) => (
          <View style={{ margin: 6, padding: 12, borderRadius: 8, backgroundColor: 'white' }}>
            <Text>{item.name}</Text>
          </View>
        )}
      />
    </Room>
  ),
  'ListBaseView, RefreshListView': () => (
    <Room>
      <ListBaseView
        startLoadData={async ({ pageNo, pageSize }) => ({
          rows: vessels(pageSize, pageNo * pageSize),
          totalPage: 2,
        })}
        renderItem={({ item }) => row(item)}
      />
      <RefreshListView data={vessels(20)} onRefresh={nothing} renderItem={({ item }) => row(item)} />
    </Room>
  ),
  ListLoadingFooter: () => (
    <>
      <ListLoadingFooter />
      <ListFailedFooter onPress={nothing} />
      {ListLoadingFooter.bottomLineView()}
    </>
  ),
  SelectableList: () => (
    <Room>
      <SelectableList idKey="id" itemTextKey="name" data={vessels(20)} selectCallBack={nothing} />
    </Room>
  ),
  'AlphabetSectionList, AlphabetIndexBar': () => (
    <Room>
      <AlphabetSectionList
        data={vessels(200)}
        textPropertyName="name"
        onItemPress={nothing}
        stickySectionHeadersEnabled
      />
    </Room>
  ),
  SearchableAlphabetList: () => (
    <Room>
      <SearchableAlphabetList
        searchEnable
        searchHint="Name or code"
        data={countries}
        textPropertyName="name"
        phonecodePropertyName="phonecode"
        onItemPress={nothing}
      />
    </Room>
  ),
  'PortSearchPanel, SearchableSectionList': () => (
    <Room>
      <PortSearchPanel
        finalSections={sections}
        indexArray={letters}
        hotData={countries.slice(0, 2)}
        itemSubTextKey="phonecode"
        selecetdItemId="CN"
        checkCallBack={nothing}
      />
    </Room>
  ),
  'PortSectionList, FlagSectionList': () => (
    <Room>
      <Choice />
      <PortSectionList sections={[]} hiddenEmptyView emptyView={DEFAULT_EMPTY_VIEW} />
      <PortSectionList sections={[]} />
    </Room>
  ),
  'SwipeableRow, SwipeActionRow': () => (
    <>
      <SwipeableRow buttons={[{}]}>
        <FieldRow value="Swipe me to the left" />
      </SwipeableRow>
      <Opened />
    </>
  ),
  GroupedCollapsibleList: () => <Groups />,
}
