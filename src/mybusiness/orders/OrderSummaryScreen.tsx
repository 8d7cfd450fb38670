import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role as Line, RoleType as Side } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { CompanyOrders } from '@/rfq'

export interface OrderSummaryParams {
  /** The line of business. */
  Role?: string
  RoleType?: string
}

/** What waits for one of the two sides to confirm it, and what is confirmed. */
const STATUSES = ['NW', 'PD', 'CMD']

/** How many of the orders from company catalogues are new, pending and confirmed, and which. */
export default observer(function OrderSummaryScreen({
  navigation,
  route,
}: ScreenProps<OrderSummaryParams | undefined>) {
  const { Role = Line.Insurance, RoleType = Side.Buyer } = route.params ?? {}
  return (
    <>
      <HeaderBar title={translate('ME_mybusiness_OrderSummary_commonheader_title')} navigation={navigation} />
      <PageContainer safeArea={false}>
        <CompanyOrders navigation={navigation} line={Role} side={RoleType} counted={STATUSES} />
      </PageContainer>
    </>
  )
})
