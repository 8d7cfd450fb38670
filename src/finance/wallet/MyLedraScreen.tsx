import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { LedraStore } from '../line/LedraStore'
import { useForgetting } from '../line/useForgetting'
import { CreditAccountTab } from './CreditAccountTab'
import { CreditSummary } from './CreditSummary'
import { HistoryButton } from './HistoryButton'

/** The credit line by itself. */
export default observer(function MyLedraScreen({ navigation }: ScreenProps) {
  useForgetting(LedraStore.clear)
  return (
    <RecordPage
      title={translate('CD_my_ledra')}
      navigation={navigation}
      renderRight={() => <HistoryButton />}
      onRefresh={LedraStore.getCreditData}
    >
      <CreditSummary />
      <CreditAccountTab navigation={navigation} />
    </RecordPage>
  )
})
