/*
 * Puts a header with the management menu above the fleet list and a button for adding a vessel
 * below it. The page keeps no state: FleetList loads and refreshes itself. It gets neither of its
 * flags here, so it asks for the whole fleet and its cards show their status.
 */
import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import { images } from '@/components/look/images'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { openManagementMenu } from '../common/openManagementMenu'
import { addVessel } from './addVessel'
import { FleetList } from './FleetList'

/** The fleet, as the management menu of a company opens it. */
export default observer(function FleetManagementScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  // Nothing here waits for the menu, so its promise is dropped with void.
  return (
    <>
      <HeaderBar
        title={translate('ME_mybusiness_biz_fleet_management')}
        navigation={navigation}
        rightIcon={images.icon.menuicon}
        rightLabel={translate('lang_more')}
        onRightPress={() => void openManagementMenu(navigation, 'FleetManagementScreen')}
      />
      <PageContainer>
        <FleetList navigation={navigation} />
        <BottomButtonBar title={translate('CH_add_vessel')} onPress={addVessel} />
      </PageContainer>
    </>
  )
})
