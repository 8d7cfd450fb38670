import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { forDisplay } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { readOwnCompany } from '../ownCompany'

/** What the user's own company is registered with, and the ways to change and to see its pages. */
export default observer(function BasicInformationScreen({ navigation }: ScreenProps) {
  const [page] = useState(() => new Loaded(readOwnCompany))
  useRefresh(page.load, onOpen, onReturn(navigation))
  return (
    <RecordPage
      title={translate('Supplier_BasicInformationScreen_commonheader_title')}
      navigation={navigation}
      store={page}
      rightText={page.data && translate('Edit')}
      onRightPress={() => navigation.navigate('EditBasicInformation')}
    >
      {({ companyName, established, telephone, countryName, state, city, address, postCode }) => (
        <>
          <Section>
            {(
              [
                ['lang_CompanyName', companyName],
                ['lang_RegistrationDate', established && forDisplay(established)],
                ['lang_PhoneNo', telephone],
                ['lang_Country', countryName],
                ['lang_State', state],
                ['lang_upcase_City', city],
                ['lang_AddressLine', address],
                ['lang_PostalCode', postCode],
              ] as const
            ).map(([label, value]) => (
              <FieldRow
                key={label}
                layout="beside"
                frame="line"
                label={translate(label)}
                value={value || EMPTY_PLACEHOLDER}
              />
            ))}
          </Section>
          <Section>
            <FieldRow
              value={translate('lang_HomePage')}
              onPress={() => navigation.navigate('CompanyDetailsNew', { isSelf: true })}
            />
          </Section>
        </>
      )}
    </RecordPage>
  )
})
