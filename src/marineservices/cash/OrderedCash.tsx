import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { format } from '@/common/dates'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { getPayMethod } from '@/finance'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { addedLines } from '../orders/page/AddedServices'
import { copyRow } from '../orders/page/copyRow'
import { InvoiceDownloadList } from '../orders/page/OrderCosts'
import type { OrderProps } from '../orders/page/parts'
import type { ContactInfo } from '../orders/records'
import { NewMSStatus } from '../orders/statuses'
import { statusTag } from '../orders/statusTag'
import { portShown } from '../service/servicePort'
import { CashPrice } from './CashPrice'
import { getLocation } from './locations'

/** Where the master gets the cash, and when. */
export const OrderedCash = observer(function OrderedCash({ order }: OrderProps) {
  const { orderInfo, paymentInfo } = order.details
  const { downPaymentMethod } = paymentInfo ?? {}
  return (
    <Section padded title={translate('MS_ruda_zi_dariri')} end={<StatusTag {...statusTag(order.status)} />}>
      <InfoRows
        rows={[
          { leftText: translate('lang_Port'), rightText: portShown(orderInfo.portName) },
          {
            leftText: translate('MS_Selected_Location'),
            rightText: getLocation(orderInfo.ctmLocation),
          },
          { leftText: translate('lang_VesselName'), rightText: orderInfo.vesselName },
          { leftText: translate('MS_IMO_NO'), rightText: orderInfo.imo },
          { leftText: translate('MS_Vessel_Email'), rightText: orderInfo.vesselEmail },
          {
            leftText: translate('service_eat'),
            rightText: orderInfo.eta ? format(orderInfo.eta) : undefined,
          },
          downPaymentMethod && {
            leftText: translate('ME_mybusiness_payment_method'),
            rightText: getPayMethod(downPaymentMethod),
          },
        ]}
      />
    </Section>
  )
})

interface PartyProps {
  title: string
  nameLabel: string
  party?: ContactInfo
}

const Party = observer(function Party({ title, nameLabel, party = {} }: PartyProps) {
  return (
    <Section padded title={translate(title)}>
      <InfoRows
        rows={[
          { leftText: translate(nameLabel), rightText: party.companyName },
          { leftText: translate('common_contact_person'), rightText: party.contactPerson },
          { leftText: translate('lang_Email'), rightText: party.email },
          phoneRow(translate('lang_contact_no'), party.contactNo, party.contactNoCountry),
        ]}
      />
    </Section>
  )
})

/** To which account the buyer remits the amount. */
const RemittanceInformation = observer(function RemittanceInformation({ order }: OrderProps) {
  const { remittanceInfo } = order.details
  // Nobody pays for what was cancelled.
  if (!remittanceInfo || order.status === NewMSStatus.Cancelled) return null
  const { bankName, beneficiary, accountNumber, branchAddress, bankCode, swiftCode } = remittanceInfo
  // Later it is there to look up: who reads it must not pay again.
  const isDue = order.status === NewMSStatus.Unpaid
  return (
    <Section padded title={translate('CD_remittance_information')}>
      {isDue && <Text style={styles.note}>{labelled(translate('MS_Please_remit_your'))}</Text>}
      <InfoRows
        rows={[
          { leftText: translate('cash_account_topup_field2'), rightText: bankName },
          { leftText: translate('ctm_text_beneficiary'), rightText: beneficiary },
          copyRow(translate('MS_Account_Number'), accountNumber),
          { leftText: translate('MS_Branch_Address'), rightText: branchAddress },
          { leftText: translate('MS_Bank_Code'), rightText: bankCode },
          copyRow(translate('MS_SWIFT_Code'), swiftCode),
        ]}
      />
      {isDue && <Text style={styles.advice}>{translate('MS_It_is_recommended_to')}</Text>}
    </Section>
  )
})

/** Who has ordered it, who is in the port, and what has to be paid where. */
export const CashDetails = observer(function CashDetails({ order }: OrderProps) {
  const { contactInfo, localAgent, paymentInfo } = order.details
  return (
    <>
      <CashPrice {...paymentInfo} added={addedLines(order)} />
      <RemittanceInformation order={order} />
      <InvoiceDownloadList order={order} />
      <Party title="MS_My_Details" nameLabel="Basic_CompanyName" party={contactInfo} />
      <Party title="MS_Local_Agent_Details" nameLabel="MS_Agency_Name" party={localAgent} />
    </>
  )
})

const styles = StyleSheet.create({
  note: { ...textSmallGrey, marginBottom: AppDimens.space_min },
  advice: { ...textSmallGrey, marginTop: AppDimens.space_min },
})
