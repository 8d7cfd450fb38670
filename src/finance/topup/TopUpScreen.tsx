import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { BankInfo } from './BankInfo'

/** Tells where money for the cash account is sent. */
export default observer(function TopUpScreen({ navigation }: ScreenProps) {
  return (
    <RecordPage title={translate('ME_mybusiness_top_up')} navigation={navigation}>
      <Text style={textSmallGrey}>{translate('MS_Please_remit_your')}</Text>
      <BankInfo />
      <Text style={textSmallGrey}>{translate('CD_topup_reference')}</Text>
      <Text style={textSmallGrey}>{translate('CD_remittance_instructions_fees_borne_by_payer')}</Text>
    </RecordPage>
  )
})
