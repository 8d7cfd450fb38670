import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role as Line, RoleType as Side } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { CompanyOrders, SideTabs } from '@/rfq'

export interface OrderSummaryParams {
  /** The line of business. */
  Role?: string
  /** The side that is shown first. */
  RoleType?: string
}

/** What waits for one of the two sides to confirm it, and what is confirmed. */
const STATUSES = ['NW', 'PD', 'CMD']
/** Once they are paid, orders wait for their seller. */
const SOLD = [...STATUSES, 'PAING', 'PAD']

/** How many of the orders from company catalogues are new, pending and confirmed, and which. */
export default observer(function OrderSummaryScreen({
  navigation,
  route,
}: ScreenProps<OrderSummaryParams | undefined>) {
  const { Role = Line.Insurance, RoleType: first } = route.params ?? {}
  const [side = Side.Buyer, setSide] = useState(first)
  return (
    <>
      <HeaderBar title={translate('ME_mybusiness_OrderSummary_commonheader_title')} navigation={navigation} />
      <SideTabs line={Role} side={side} onSide={setSide} />
      <PageContainer safeArea={false}>
        <CompanyOrders
          key={side}
          navigation={navigation}
          line={Role}
          side={side}
          counted={side === Side.Buyer ? STATUSES : SOLD}
        />
      </PageContainer>
    </>
  )
})
