import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role as Line, RoleType as Side } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { CompanyOrders } from './CompanyOrders'

export interface CompanyOrdersParams {
  /** The line of business. */
  Role?: string
  RoleType?: string
  /** Key of the title. */
  title?: string
}

/** The same on a screen of its own. */
export default observer(function CompanyOrdersScreen({
  navigation,
  route,
}: ScreenProps<CompanyOrdersParams | undefined>) {
  const {
    Role = Line.ShipSupply,
    RoleType = Side.Buyer,
    title = 'ME_mybusiness_myorder',
  } = route.params ?? {}
  return (
    <>
      <HeaderBar title={translate(title)} navigation={navigation} />
      <PageContainer safeArea={false}>
        <CompanyOrders navigation={navigation} line={Role} side={RoleType} />
      </PageContainer>
    </>
  )
})
