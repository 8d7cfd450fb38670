import { type ReactElement, type ReactNode, useState } from 'react'
import { View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TagGroup } from '@/components/display/TagGroup'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { translate } from '@/i18n/translate'
import { Section } from '../page/Section'
import { InfoRows } from '../record/InfoRows'
import { StatusTag } from '../record/StatusTag'
import { FilterSheet } from './FilterSheet'
import { LayoutButton } from './LayoutButton'
import { ListLayout } from './ListLayout'
import { ListSearch } from './ListSearch'
import { ListSearchView } from './ListSearchView'
import { NarrowingChips } from './NarrowingChips'
import { RecordCard } from './RecordCard'
import { SearchHistory } from './SearchHistory'
import { SortButtonBar } from './SortButtonBar'
import { SortOrder } from './SortOrder'
import { StatusLists } from './StatusLists'
import { StatusListsView } from './StatusListsView'

const nothing = () => {}
const pause = (time = 600) => new Promise((resolve) => setTimeout(resolve, time))
const TABS = ['BU_New_Orders', 'MS_quoted', 'BU_expired', 'lang_more']

/** A screen, in less than the window. */
const Room = ({ children }: { children: ReactNode }) => (
  <View style={{ height: 760, margin: -12 }}>{children}</View>
)

interface Order {
  id: string
  vessel: string
  offers: number
}

const orders = (status: string, count: number, from = 0) =>
  Array.from({ length: count }, (_, index): Order => {
    const number = from + index + 1
    return {
      id: `${status}${String(number).padStart(7, '0')}`,
      vessel: `Northern Light ${number}`,
      offers: index,
    }
  })

const idOf = ({ id }: Order) => id

const card = ({ id, vessel, offers }: Order) => (
  <RecordCard
    title={id}
    end={<StatusTag text={translate('MS_quoted')} />}
    actions={[
      { title: translate('lang_Withdraw'), onPress: () => pause() },
      { title: translate('lang_chat'), onPress: nothing, unread: offers },
      offers === 1 && { title: translate('PA_Pay_Now'), onPress: nothing },
    ]}
    onPress={nothing}
  >
    <InfoRows
      rows={[
        { leftText: translate('lang_VesselName'), rightText: vessel },
        { leftText: translate('BU_selected_delivery_port'), rightText: 'Singapore', code: 'SG' },
      ]}
    />
  </RecordCard>
)

/** The second tab is long, the third is empty, the last fails. */
const Orders = ({ withCounts }: { withCounts?: boolean }) => {
  const [lists] = useState(
    () =>
      new StatusLists<Order>(
        ['BU', 'QU', 'EX', 'NO'],
        async (status, { loaded }) => {
          await pause()
          if (status === 'NO') return undefined
          if (status === 'EX') return { rows: [] }
          return status === 'QU'
            ? { rows: orders(status, 250, loaded), total: 1000 }
            : { rows: orders(status, 3), total: 3 }
        },
        { idOf },
      ),
  )
  return (
    <Room>
      <StatusListsView
        lists={lists}
        titles={TABS}
        counts={withCounts ? [3, 1000, 0, 12] : undefined}
        marks={[0, 2, null, 0]}
        list={() => ({ renderItem: card })}
      />
    </Room>
  )
}

const history = new SearchHistory('GallerySearchHistory')

function Search() {
  const [search] = useState(
    () =>
      new ListSearch<Order>(
        async (keyword, { loaded }) => {
          await pause()
          return { rows: orders(keyword.slice(0, 2).toUpperCase(), 10, loaded), total: 30 }
        },
        history,
        { idOf },
      ),
  )
  return (
    <Room>
      <SearchInputBar
        searchDelay={300}
        onValueChange={search.search}
        onSubmitEditing={({ nativeEvent }) => search.submit(nativeEvent.text)}
      />
      <ListSearchView search={search} renderItem={card} />
    </Room>
  )
}

function Filter() {
  const [isOpen, setOpen] = useState(true)
  const close = () => setOpen(false)
  return (
    <FilterSheet
      visible={isOpen}
      onClose={close}
      foot={
        <ActionBar
          actions={[
            { title: translate('CW_filter_clear'), onPress: nothing },
            { title: translate('lang_OK'), onPress: close },
          ]}
        />
      }
    >
      <Section padded title={translate('lang_VesselName')}>
        <TagGroup
          dataValue={[{ name: 'Bulk carrier', checked: true }, { name: 'Tanker' }, { name: 'Container' }]}
        />
      </Section>
    </FilterSheet>
  )
}

const order = new SortOrder([
  ['lang_Price', 'price'],
  ['lang_Year_Built', 'year'],
])
const layout = new ListLayout('GalleryLayout', false)

const Narrowing = () => (
  <View>
    <SortButtonBar order={order}>
      <LayoutButton layout={layout} />
    </SortButtonBar>
    <NarrowingChips
      chips={[
        { id: 'type', title: translate('lang_Vessel_Type'), value: 'Bulk carrier, Tanker', onPress: nothing },
        { id: 'age', title: translate('lang_Vessel_Age'), onPress: nothing },
      ]}
    />
  </View>
)

export const samples: Record<string, () => ReactElement> = {
  'StatusListsView, RecordCard': () => <Orders withCounts />,
  'StatusListsView without counts': () => <Orders />,
  'ListSearchView, SearchHistory': () => <Search />,
  FilterSheet: () => <Filter />,
  'SortButtonBar, LayoutButton, NarrowingChips': () => <Narrowing />,
}
