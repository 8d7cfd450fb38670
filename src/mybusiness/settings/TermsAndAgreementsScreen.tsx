import { observer } from 'mobx-react-lite'
import { privacyPolicy } from '@/common/addresses'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { NEWS_SITE_URL } from '@/core/settings/ApiEndpoints'
import { WebPages } from './WebPages'

const page = (name: string) => `${NEWS_SITE_URL}/index.php/${name}/`

const agreements = [
  ['ME_mybusiness_account_AboutConfig_TermsOfUse_title', page('terms-of-use')],
  ['Transaction_Service_Agreement_Platform_Provider', page('transaction-services-agreement-platform')],
  ['Transaction_Service_Agreement_Service_Provider', page('transaction-services-agreement-service-provider')],
  ['Ledra_T_C', page('ledra')],
  ['Ruda_zi_Dariri_T_C', page('ruda-zi-dariri-terms-and-conditions')],
  ['Logistics_T_C', page('logistic-terms-and-conditions')],
] as const

/** What users agree to. */
export default observer(function TermsAndAgreementsScreen({ navigation }: ScreenProps) {
  return (
    <WebPages
      title="ME_Terms_and_Agreements"
      pages={[
        ['ME_mybusiness_account_AboutConfig_PrivacyPolicy_title', privacyPolicy(isChinese())],
        ...agreements,
      ]}
      navigation={navigation}
    />
  )
})
