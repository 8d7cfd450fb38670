import { observer } from 'mobx-react-lite'
import { NoCompanyInfo } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { coverageEntries } from '../coverage/entries'

const ROWS: readonly [title: string, page: RouteFor][] = [
  ['ME_mybusiness_account_AccountConfig_BasicInformation_title', 'BasicInformationScreen'],
  ['ME_mybusiness_account_AccountConfig_ContactInformation_title', 'EditContactInfoScreen'],
  ['ME_mybusiness_account_AccountConfig_LicenseCertificates_title', 'EditLicensesScreen'],
  ['ME_mybusiness_account_AccountConfig_BannerIntroduction_title', 'BannerAndIntroductionScreen'],
  ['ME_mybusiness_account_AccountConfig_CompanyNews_title', 'EditCompanyNewsScreen'],
  ['ME_mybusiness_account_AccountConfig_GTCManagement_title', 'GTCManagementScreen'],
]

/** What a company keeps on its pages. */
export default observer(function CompanyProfileMenuScreen({ navigation }: ScreenProps) {
  const open = (page: RouteFor) => {
    if (currentUser.isLogin && NoCompanyInfo())
      navigation.navigate('SelectBusinessType', { param: 'fromBusiness' })
    else navigation.navigate(page)
  }
  const rows = [...ROWS, ...coverageEntries()]
  return (
    <RecordPage
      title={translate('ME_mybusiness_account_AccountConfig_CompanyProfile_title')}
      navigation={navigation}
    >
      <Section>
        {rows.map(([title, page], index) => (
          <FieldRow
            key={page}
            frame={index < rows.length - 1 ? 'line' : 'none'}
            value={translate(title)}
            onPress={() => open(page)}
          />
        ))}
      </Section>
    </RecordPage>
  )
})
