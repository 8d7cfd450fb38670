/*
 * Wraps TrainingOrders in a page with a header, and takes the line of business, the side and the
 * title from the route.
 */
import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role as Line, RoleType as Side } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { TrainingOrders } from './TrainingOrders'

export interface TransactionOrdersParams {
  /** The line of business. */
  Role?: string
  RoleType?: string
  /** Key of the title. */
  title?: string
}

/** The same orders on a screen of their own. */
export default observer(function TransactionOrderTabsScreen({
  navigation,
  route,
}: ScreenProps<TransactionOrdersParams | undefined>) {
  // Each default stands alone, so a route that gives only a title still lists a buyer's ship
  // supply orders. The enums are imported as Line and Side because a default such as "Role =
  // Role.ShipSupply" would refer to the variable being declared and throw.
  const {
    Role = Line.ShipSupply,
    RoleType = Side.Buyer,
    title = 'ME_mybusiness_myorder',
  } = route.params ?? {}
  return (
    <>
      <HeaderBar title={translate(title)} navigation={navigation} />
      <PageContainer safeArea={false}>
        <TrainingOrders navigation={navigation} line={Role} side={RoleType} />
      </PageContainer>
    </>
  )
})
