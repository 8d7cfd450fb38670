import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { CORPORATE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { WebPages } from './WebPages'

const pages = [
  ['About_Harborly_Corporate', CORPORATE_URL],
  ['About_Harborly_Services', `${CORPORATE_URL}business`],
  ['About_Harborly_Talent', `${CORPORATE_URL}talent`],
  ['About_Harborly_Culture', `${CORPORATE_URL}culture`],
  ['About_Harborly_Media', `${CORPORATE_URL}press`],
  ['About_Harborly_Investor_Relations', `${CORPORATE_URL}contact`],
] as const

/** Who runs the platform. */
export default observer(function GetToKnowUsScreen({ navigation }: ScreenProps) {
  return (
    <WebPages
      title="ME_account_AboutConfig_AboutHarborly_title"
      pages={pages}
      languages={['zh_CN', 'en_US']}
      navigation={navigation}
    >
      <Section>
        <FieldRow
          frame="line"
          value={translate('ME_mybusiness_account_AboutConfig_DoBusinessOnHRB_title')}
          onPress={() => navigation.navigate('DoBusinessScreen')}
        />
        <FieldRow
          value={translate('ME_mybusiness_account_AboutConfig_ConnectWithHRB_title')}
          onPress={() => navigation.navigate('ConnectWithUsScreen')}
        />
      </Section>
    </WebPages>
  )
})
