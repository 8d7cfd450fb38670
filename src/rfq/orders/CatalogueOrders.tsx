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
import { ORDER_MOVED, ORDER_STATUSES, REFRESH_ORDERS, statusWord } from './catalogueStatus'

const PAGE = 10

const listsOf = (line: string, side: string) =>
  new StatusLists<CatalogueOrder>(
    ORDER_STATUSES,
    async (status, { loaded }) => {
      const isBuyer = side === RoleType.Buyer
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

/** Orders of what companies sell by themselves, as courses, under a tab for each status. */
export const CatalogueOrders = observer(function CatalogueOrders({ navigation, line, side }: Props) {
  const [lists] = useState(() => listsOf(line, side))
  useRefresh(lists.renew, onReturn(navigation), onEvent(REFRESH_ORDERS))
  useRefresh(({ pageNum }: { pageNum: number }) => {
    lists.show(pageNum)
    lists.reload()
  }, onEvent(ORDER_MOVED))
  return (
    <StatusListsView
      lists={lists}
      titles={ORDER_STATUSES.map((status) => statusWord(status, line))}
      list={() => ({
        renderItem: (order) => (
          <OrderCard
            order={order}
            onPress={() =>
              navigation.navigate('MyOrderDetails', { id: order.id, role: line, roleType: side })
            }
          />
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
