import type { ScreenProps } from '@/core/navigation/NavigationService'
import { CORPORATE_URL } from '@/core/settings/ApiEndpoints'
import { WebPages } from './WebPages'

const pages = [
  ['ME_mybusiness_account_AboutConfig_ContactUs_title', `${CORPORATE_URL}contact`],
  ['ME_mybusiness_account_AboutConfig_JoinUs_title', `${CORPORATE_URL}talent`],
] as const

export default function ConnectWithUsScreen({ navigation }: ScreenProps) {
  return (
    <WebPages
      title="ME_mybusiness_account_AboutConfig_ConnectWithHRB_title"
      pages={pages}
      navigation={navigation}
    />
  )
}
