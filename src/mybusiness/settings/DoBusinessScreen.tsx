import type { ScreenProps } from '@/core/navigation/NavigationService'
import { NEWS_SITE_URL, SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { WebPages } from './WebPages'

const pages = [
  ['ME_mybusiness_account_AboutConfig_Shipowner_title', `${NEWS_SITE_URL}/index.php/shipowner/`],
  [
    'ME_mybusiness_account_AboutConfig_Supplier_title',
    `${NEWS_SITE_URL}/index.php/singapore-marine-suppliers/`,
  ],
  [
    'ME_mybusiness_account_AboutConfig_TransactionSupportServices_title',
    `${NEWS_SITE_URL}/index.php/transaction-support-services/`,
  ],
  ['ME_mybusiness_account_AboutConfig_CreditApplication_title', `${SOURCE_URL}/ledra-financing-facilities`],
] as const

/** What the platform offers to each side. */
export default function DoBusinessScreen({ navigation }: ScreenProps) {
  return (
    <WebPages
      title="ME_mybusiness_account_AboutConfig_DoBusinessOnHRB_title"
      pages={pages}
      navigation={navigation}
    />
  )
}
