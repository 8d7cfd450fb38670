import { NavigationService } from '@/core/navigation/NavigationService'
import type { LastSent } from '@/core/user/sends'
import { money } from '@/kit/prices/money'
import { MarineServiceApi } from '../MarineServiceApi'
import type { MSOrderRecord } from '../orders/records'

/** Milliseconds by which the phone may be wrong about the server's time. */
const COARSE = 5000

const textOf = ({ vesselName, totalAmount, currency }: Partial<MSOrderRecord>) =>
  [vesselName, money(totalAmount, currency)].filter(Boolean).join(' · ')

/** The unpaid order that says this, and has been placed since. */
async function findPlaced({ text, time }: LastSent) {
  const pagination = { pageIndex: 1, pageSize: 10 }
  const { data } = await MarineServiceApi.getOrderList({ status: 'Unpaid', pagination })
  const alike = (data?.list ?? []).filter((row) => textOf(row) === text)
  const answers = await Promise.all(alike.map(({ rfqId }) => MarineServiceApi.getOrderDetailNew(rfqId)))
  const orders = answers.flatMap(({ data: order }) => order?.details ?? [])
  return orders.find(({ timelines: [first] = [] }) => first && first.createdDttm > time - COARSE)
}

/** What finds out about an order at known prices whose answer got lost. `found` has its id then. */
export function lostOrder(order: Partial<MSOrderRecord>) {
  const found = { rfqId: '' }
  return {
    found,
    options: {
      text: textOf(order),
      async find(last: LastSent) {
        found.rfqId = (await findPlaced(last))?.orderInfo.rfqId ?? ''
        return Boolean(found.rfqId)
      },
      look: () => NavigationService.navigate('MSMyOrderScreen', { currentTab: 'Unpaid' }),
    },
  }
}
