import { observer } from 'mobx-react-lite'
import { Suspense } from 'react'
import { CvCard } from '@/crewing'
import type { NewsRecord } from '../../HomeApi'
import { NewsItem } from '../../news/NewsItem'
import type { HomeList } from '../HomeList'
import { kindOf } from '../kinds'
import type { ListRow } from '../ListRow'
import { listTypeConfig } from '../listTypes'
import { openRow, request } from '../rowActions'
import { CompanyListItemView } from './CompanyListItemView'
import { CourseListItemView } from './CourseListItemView'
import { OpenCargoListItemView } from './OpenCargoListItemView'
import { OpenVesselListItemView } from './OpenVesselListItemView'
import { SellingListItemView } from './SellingListItemView'
import { ShipListItemView } from './ShipListItemView'

interface Props {
  row: ListRow
  /** The list that it stands in. */
  list: number
  store: HomeList
}

/** Draws a row as its list says. */
export const HomeListRow = observer(function HomeListRow({ row, list, store }: Props) {
  const { id, itemType } = listTypeConfig
  const type = store.itemTypeOf(list)
  const common = { row, onPress: () => openRow(list, row, type === itemType.COMPANY) }
  const act = () => kindOf(list).act?.(row, store.reload)
  switch (type) {
    case itemType.COMPANY:
      return (
        <CompanyListItemView
          {...common}
          hasButtons={list !== id.CREW_CENTER}
          isInBasket={store.isInBasket(row)}
          onSendEnquiry={() => request(list, [row])}
          onToggle={store.takesSeveral ? () => store.toggle(row) : undefined}
        />
      )
    case itemType.CHARTERING_CARGO:
      return <OpenCargoListItemView {...common} onOffer={act} />
    case itemType.CHARTERING_VESSEL:
      return <OpenVesselListItemView {...common} onInvite={act} />
    case itemType.CV:
      return (
        <Suspense>
          <CvCard cv={row} />
        </Suspense>
      )
    case itemType.SHIP:
      return <ShipListItemView {...common} />
    case itemType.COURSE:
      return <CourseListItemView {...common} />
    case itemType.NEWS:
      return <NewsItem data={row as NewsRecord} onPress={common.onPress} />
    default:
      return <SellingListItemView {...common} />
  }
})
