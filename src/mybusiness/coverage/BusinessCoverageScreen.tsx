import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'

/** What a manning agency covers. */
export default observer(function BusinessCoverageScreen({ navigation }: ScreenProps) {
  return (
    <RecordPage
      title={translate('ME_mybusiness_account_AccountConfig_BusinessCoverage_title')}
      navigation={navigation}
    >
      <Section>
        <FieldRow
          frame="line"
          value={translate('lang_Nationality')}
          onPress={() => navigation.navigate('EditBusinessCoverScreen', { type: 'nationalities' })}
        />
        <FieldRow
          frame="none"
          value={translate('lang_Vessel_Type')}
          onPress={() => navigation.navigate('EditBusinessCoverScreen', { type: 'vesselTypes' })}
        />
      </Section>
    </RecordPage>
  )
})
