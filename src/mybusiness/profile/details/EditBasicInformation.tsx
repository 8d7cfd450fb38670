import { observer } from 'mobx-react-lite'
import { BottomButton } from '@/components/buttons/BottomButton'
import { PhoneRow } from '@/components/select/PhoneRow'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { CountryRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { BasicInfoEdit } from './BasicInfoEdit'
import { CompanyLogoUploader } from './CompanyLogoUploader'
import { TextRow } from './TextRow'

export default observer(function EditBasicInformation({ navigation }: ScreenProps) {
  const edit = useWritten(() => new BasicInfoEdit())
  useRefresh(() => edit.page.data || edit.page.load(), onOpen)
  const save = async () => {
    if (await edit.save()) navigation.goBack()
  }
  const texts = { record: edit.info, change: edit.change }
  return (
    <RecordPage
      title={translate('Supplier_BasicInformationScreen_commonheader_title')}
      navigation={navigation}
      store={edit.page}
      check={edit.check}
      foot={<BottomButton title={translate('lang_Update')} onPress={save} />}
    >
      <Section>
        <CompanyLogoUploader
          defaultLogoUrl={edit.info.logoUrl}
          onLogoChange={(logoUrl) => edit.change({ logoUrl })}
        />
        <TextRow {...texts} field="name" label="lang_CompanyName" required />
        <Spot at="generalContactDialingCode">
          <PhoneRow
            required
            label={translate('lang_PhoneNo')}
            country={edit.phoneCountry}
            number={edit.info.generalContactPhoneNo ?? ''}
            onCountry={edit.setPhoneCountry}
            onNumber={(generalContactPhoneNo) => edit.change({ generalContactPhoneNo })}
          />
        </Spot>
      </Section>
      <Section>
        <Spot at="countryName">
          <CountryRow
            required
            label={translate('lang_Country')}
            code={edit.countryCode}
            onCountry={edit.setCountry}
          />
        </Spot>
        <TextRow {...texts} field="state" label="lang_State" />
        <TextRow {...texts} field="city" label="lang_upcase_City" />
        <TextRow {...texts} field="address" label="lang_AddressLine" required />
        <TextRow {...texts} field="postcode" label="lang_PostalCode" />
      </Section>
    </RecordPage>
  )
})
