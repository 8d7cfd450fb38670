import { observer } from 'mobx-react-lite'
import { AppColors } from '@/components/look/AppColors'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BalticIndexPage } from './BalticIndexPage'
import type { BalticIndices } from './BalticIndexStore'
import { IndexApi } from './IndexApi'

const DRY: BalticIndices = {
  series: [
    { key: 'bdi', name: 'BDI', color: AppColors.legendLightBlue },
    { key: 'bci', name: 'BCI', color: AppColors.legendGreen },
    { key: 'bpi', name: 'BPI', color: AppColors.legendBlue },
    { key: 'bsi', name: 'BSI', color: AppColors.legendYellow },
  ],
  fetch: IndexApi.getBDI,
  endsWithPeriod: true,
}

/** What it costs to ship dry bulk. */
export default observer(function BalticDryIndexScreen({ navigation }: { navigation: ScreenNavigation }) {
  return (
    <BalticIndexPage title={translate('HM_tools_baltic_dry_index')} indices={DRY} navigation={navigation} />
  )
})
