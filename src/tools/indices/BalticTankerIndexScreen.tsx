import { observer } from 'mobx-react-lite'
import { AppColors } from '@/components/look/AppColors'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BalticIndexPage } from './BalticIndexPage'
import type { BalticIndices } from './BalticIndexStore'
import { IndexApi } from './IndexApi'

const TANKERS: BalticIndices = {
  series: [
    { key: 'bdti', name: 'BDTI', color: AppColors.legendPurple },
    { key: 'bcti', name: 'BCTI', color: AppColors.legendCyan },
  ],
  fetch: IndexApi.getBTI,
  endsWithPeriod: false,
}

/** What it costs to ship crude oil and its products. */
export default observer(function BalticTankerIndexScreen({ navigation }: { navigation: ScreenNavigation }) {
  return (
    <BalticIndexPage
      title={translate('HM_tools_baltic_tanker_index')}
      indices={TANKERS}
      navigation={navigation}
    />
  )
})
