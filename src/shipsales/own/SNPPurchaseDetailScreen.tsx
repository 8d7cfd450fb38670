import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Text } from 'react-native'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { countryInWords } from '@/components/select/countryInWords'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { ProgressTag } from '../ProgressTag'
import { priceRow } from '../priceRow'
import { priceText } from '../priceText'
import { SNPApi } from '../SNPApi'
import { addressed, ageName, countryName, tonnage, typeName } from './names'
import { OwnActions } from './OwnActions'
import { RecordTimeline } from './RecordTimeline'
import type { PurchaseRecord } from './records'

/** A vessel that the user looks for, as he has written it. */
export default observer(function SNPPurchaseDetailScreen({
  navigation,
  route: {
    params: { id },
  },
}: ScreenProps<{ id: string }>) {
  const [purchase] = useState(() => new Loaded(SNPApi.getSNPPurchaseDetail))
  useRefresh(() => purchase.load(id), onOpen, onReturn(navigation))
  return (
    <RecordPage
      title={translate('lang_details')}
      navigation={navigation}
      store={purchase}
      foot={(record) => (
        <OwnActions
          page={purchase}
          record={record}
          withdraw={SNPApi.snpWithDrawPurchase}
          onUpdate={() => navigation.navigate('AddPurchaseScreen', { id })}
          navigation={navigation}
        />
      )}
    >
      {(record: PurchaseRecord) => <Purchase purchase={record} />}
    </RecordPage>
  )
})

const Purchase = observer(function Purchase({ purchase }: { purchase: PurchaseRecord }) {
  const { cpPhoneCode = '', remarks } = purchase
  const [, dialling] = cpPhoneCode.split('_')
  const place = [purchase.cpCity, purchase.cpState, countryName(purchase.cpCountry)]
  return (
    <>
      <Section
        padded
        title={translate('lang_vesseldetails')}
        end={<ProgressTag status={purchase.orderStatus} />}
      >
        <InfoRows
          hiddenColon
          rows={[
            { leftText: translate('SP_enquiry_number'), rightText: purchase.seqNum },
            { leftText: translate('lang_Vessel_Type'), rightText: typeName(purchase.vesselTypes) },
            { leftText: translate('lang_Vessel_subType'), rightText: purchase.vesselSubTypes },
            {
              leftText: translate('SP_capacity'),
              rightText: tonnage(purchase.dwtFrom, purchase.dwtTo),
            },
            { leftText: translate('lang_Vessel_Age'), rightText: ageName(purchase.ageId) },
            {
              leftText: translate('lang_upcase_CountryofBuild'),
              rightText: countryName(purchase.builtCountry),
            },
            { leftText: translate('lang_Flag'), rightText: countryInWords(purchase.flag) },
            priceRow('SP_expectedPrice', priceText([purchase.minPrice, purchase.maxPrice])),
            {
              leftText: translate('SP_vesselForDemolition'),
              rightText: translate(purchase.demolition ? 'lang_Yes' : 'lang_text_no'),
            },
          ]}
        />
      </Section>
      {remarks ? (
        <Section padded title={translate('lang_remarks')}>
          <Text style={textNormalBlack}>{remarks}</Text>
        </Section>
      ) : null}
      <Section padded title={translate('lang_Contact_Information')}>
        <InfoRows
          hiddenColon
          rows={[
            {
              leftText: translate('lang_contact_person'),
              rightText: addressed(purchase.cpName, purchase.cpSalutation),
            },
            phoneRow(translate('lang_Contact_Number'), purchase.cpMobileNumber, dialling),
            { leftText: translate('lang_Email'), rightText: purchase.cpEmail },
            { leftText: translate('lang_CompanyName'), rightText: purchase.cpCompanyName },
            { leftText: translate('lang_Address'), rightText: place.filter(Boolean).join(', ') },
          ]}
        />
      </Section>
      <RecordTimeline entries={purchase.timeline} />
    </>
  )
})
