import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { format } from '@/common/dates'
import { PictureRow } from '@/components/display/PictureRow'
import { images } from '@/components/look/images'
import { UsersOnly } from '@/components/page/LoadState'
import { getSupplierOrderList, type ListedCompanyOrder } from '@/core/api/orders'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { RoleType } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { StatusLists } from '@/kit/lists/StatusLists'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onEvent, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { ORDER_MOVED, ORDER_STATUSES, REFRESH_ORDERS, statusWord } from './catalogueStatus'
import { partnerChat } from './partnerChat'

const PAGE = 10

function listsOf(line: string, side: string, counted?: readonly string[]) {
  const counts = new Map<string, number>()
  return new StatusLists<ListedCompanyOrder>(
    counted ?? ORDER_STATUSES,
    async (status, { loaded }) => {
      const isBuyer = side === RoleType.Buyer
      const { userId, companyId } = currentUser.userInformation
      const owner = isBuyer ? userId : companyId
      const answer = await getSupplierOrderList(loaded, PAGE, line, status, owner, isBuyer)
      if (!isDone(answer)) return undefined
      const { list: rows = [], total = 0 } = answer.data ?? {}
      counts.set(status, Math.max(total, loaded + rows.length))
      return {
        rows,
        total,
        countStatuses: counted?.map((each) => ({ status: each, count: counts.get(each) ?? 0 })),
      }
    },
    { idOf: ({ id }) => id },
  )
}

interface Props {
  navigation: ScreenNavigation
  /** The line of business whose orders these are, and the side of the user. */
  line: string
  side: string
  /** Only these statuses: they are loaded at once, and their tabs say how many orders there are. */
  counted?: readonly string[]
}

/** Orders of what companies sell by themselves, as courses, under a tab for each status. */
export const CompanyOrders = (props: Props) => (
  <UsersOnly>
    <OrderLists {...props} />
  </UsersOnly>
)

const OrderLists = observer(function OrderLists({ navigation, line, side, counted }: Props) {
  const [lists] = useState(() => listsOf(line, side, counted))
  const renew = () => (counted ? lists.reload() : lists.renew())
  useRefresh(renew, onReturn(navigation), onEvent(REFRESH_ORDERS))
  useRefresh(({ pageNum }: { pageNum: number }) => {
    lists.show(pageNum)
    lists.reload()
  }, onEvent(ORDER_MOVED))
  const statuses = counted ?? ORDER_STATUSES
  const isBuyer = side === RoleType.Buyer
  return (
    <StatusListsView
      lists={lists}
      eager={Boolean(counted)}
      titles={statuses.map((status) => statusWord(status, line))}
      counts={counted && (lists.counts ?? [])}
      list={(tab) => ({
        renderItem: (order) => (
          <OrderCard
            order={order}
            onChat={partnerChat({ id: order.id, company: order.company }, isBuyer, statuses[tab] ?? '')}
            onPress={() =>
              navigation.navigate('MyOrderDetails', {
                id: order.id,
                role: line,
                roleType: side,
                tabLabel: statuses[tab],
                status: counted ? undefined : tab,
              })
            }
          />
        ),
      })}
    />
  )
})

const nameWithCount = ({ name, qty }: NonNullable<ListedCompanyOrder['items']>[number]) =>
  [name, qty].filter(Boolean).join(' × ')

const OrderCard = observer(function OrderCard({
  order,
  onChat,
  onPress,
}: {
  order: ListedCompanyOrder
  onChat?(): void
  onPress(): void
}) {
  const { items = [], amount } = order
  return (
    <RecordCard
      title={order.company}
      end={amount ? money(amount) : undefined}
      actions={[onChat && { title: translate('lang_chat'), onPress: onChat }]}
      onPress={onPress}
    >
      <PictureRow
        picture={order.companySource}
        placeholder={images.icon.Company_Placeholder}
        title={items.map(nameWithCount).join('\n')}
        lines={[
          labelled(translate('lang_Order_ID'), order.id),
          order.createdDate && labelled(translate('Crew_Manning_Created_At'), format(order.createdDate)),
        ]}
      />
    </RecordCard>
  )
})
