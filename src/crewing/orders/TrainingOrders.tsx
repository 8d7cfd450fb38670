/*
 * Shows the orders of one line of business, for one side of the trade, in a paged list for each
 * status. listsOf builds the lists with their loader, the component keeps them and ties them to
 * events, and OrderCard draws one order. A general refresh renews the lists, while TRAINING_MOVED
 * also brings the tab of the moved order forward.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { format } from '@/common/dates'
import { PictureRow } from '@/components/display/PictureRow'
import { images } from '@/components/look/images'
import { type CatalogueOrder, getSupplierOrderList } from '@/core/api/orders'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { RoleType } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { StatusLists } from '@/kit/lists/StatusLists'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onEvent, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { REFRESH_ORDERS, TRAINING_MOVED } from './events'

/** The code of each tab and the key of its title. Whoever moves an order names its tab by the place in this list. */
const STATUSES = {
  NW: 'lang_status_new',
  PD: 'lang_status_pending',
  CMD: 'filter_status_confirmed',
  PAING: 'Crew_Payment_Confirming',
  PAD: 'lang_status_paid',
  DEL: 'Crew_training_start',
  FIN: 'Crew_Training_Completed',
  REJ: 'financing_application_rejected',
  CXD: 'filter_status_cancelled',
}

const PAGE = 10

/**
 * Line and side are fixed when the lists are built. The loader passes on the number of rows
 * already held and not a page number, unlike the one in manningOrders: after 20 rows it sends 20
 * with a page size of 10.
 */
const listsOf = (line: string, side: string) =>
  new StatusLists<CatalogueOrder>(
    Object.keys(STATUSES),
    async (status, { loaded }) => {
      // The side decides both whose id is sent and the flag that goes with it: a buyer's orders
      // are found by user, those of any other side by company. The two have to agree.
      const isBuyer = side === RoleType.Buyer
      // Read at each load and not when the lists are built, so a later load uses the ids that are
      // current by then.
      const { userId, companyId } = currentUser.userInformation
      const owner = isBuyer ? userId : companyId
      const answer = await getSupplierOrderList(loaded, PAGE, line, status, owner, isBuyer)
      return isDone(answer) ? { rows: answer.data?.list ?? [], total: answer.data?.total } : undefined
    },
    { idOf: ({ id }) => id },
  )

interface Props {
  navigation: ScreenNavigation
  /** The line of business whose orders these are, and the side of the user. */
  line: string
  side: string
}

/** Orders by what has become of them, under a tab for each status. */
export const TrainingOrders = observer(function TrainingOrders({ navigation, line, side }: Props) {
  // Built on the first render only. If line or side change while this stays mounted, the lists
  // keep the old ones.
  const [lists] = useState(() => listsOf(line, side))
  useRefresh(lists.renew, onReturn(navigation), onEvent(REFRESH_ORDERS))
  // pageNum is a place in STATUSES counted from 0, so 6 means FIN. The tab is shown before the
  // reload, and reordering STATUSES would send such events to the wrong tab.
  useRefresh(({ pageNum }: { pageNum: number }) => {
    lists.show(pageNum)
    lists.reload()
  }, onEvent(TRAINING_MOVED))
  return (
    <StatusListsView
      lists={lists}
      titles={Object.values(STATUSES)}
      list={() => ({
        renderItem: (order) => (
          <OrderCard order={order} onPress={() => navigation.navigate('ComingSoonScreen')} />
        ),
      })}
    />
  )
})

const OrderCard = observer(function OrderCard({
  order,
  onPress,
}: {
  order: CatalogueOrder
  onPress(): void
}) {
  // An order without items gets an empty title, and an amount that is missing or 0 leaves the end
  // of the card empty. Several items stand on lines of their own, as in "Radar × 2".
  const { items = [], amount } = order
  return (
    <RecordCard title={order.company} end={amount ? money(amount) : undefined} onPress={onPress}>
      <PictureRow
        picture={order.companySource}
        placeholder={images.icon.Company_Placeholder}
        title={items.map(({ name, qty }) => `${name} × ${qty}`).join('\n')}
        lines={[
          `${translate('lang_Order_ID')}: ${order.id}`,
          order.createdDate && `${translate('Crew_Manning_Created_At')}: ${format(order.createdDate)}`,
        ]}
      />
    </RecordCard>
  )
})
