import { observer } from 'mobx-react-lite'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { TabPager } from '@/kit/page/TabPager'
import { LedraStore } from '../line/LedraStore'
import { useForgetting } from '../line/useForgetting'
import { CreditAccountTab } from './CreditAccountTab'
import { DebitAccountTab } from './DebitAccountTab'
import { HistoryButton } from './HistoryButton'

/** The company's two accounts side by side. */
export default observer(function MyWalletScreen({ navigation }: ScreenProps) {
  useForgetting(LedraStore.clearEditData)
  return (
    <>
      <HeaderBar
        title={translate('my_wallet')}
        navigation={navigation}
        renderRight={() => <HistoryButton />}
      />
      <TabPager
        tabs={[translate('lang_credit_account'), translate('CD_debit_account')]}
        renderTabPage={(index) =>
          index === 0 ? (
            <RecordBody navigation={navigation} onRefresh={LedraStore.getCreditData}>
              <CreditAccountTab navigation={navigation} />
            </RecordBody>
          ) : (
            <DebitAccountTab navigation={navigation} />
          )
        }
      />
    </>
  )
})
