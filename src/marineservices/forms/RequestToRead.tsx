import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows, phoneRow } from '@/kit/record/InfoRows'
import type { RequestBase } from '../request/RequestBase'

interface RequestToReadProps {
  request: RequestBase
  /** What only some forms ask for. */
  rows: readonly DetailRow[]
  /** Of the remarks. */
  title?: string
}

/** A form that nobody can change: the same rows. */
export const RequestToRead = observer(function RequestToRead({
  request: { call, remarks },
  rows,
  title = translate('lang_remarks'),
}: RequestToReadProps) {
  const { companyName, contactPerson, contactNo, contactNoCountry, email } = call.contactInfo
  return (
    <>
      <Section padded>
        <InfoRows
          rows={[
            { leftText: translate('lang_VesselName'), rightText: call.vessel?.vesselName },
            { leftText: 'IMO', rightText: call.vessel?.imo },
            { leftText: translate('lang_CompanyName'), rightText: companyName },
            { leftText: translate('lang_contact_person'), rightText: contactPerson },
            phoneRow(translate('lang_company_profile_contact_number'), contactNo, contactNoCountry),
            { leftText: translate('lang_Email_box'), rightText: email },
            ...rows,
          ]}
        />
      </Section>
      <Section title={title} padded>
        <Text style={styles.text}>{remarks || EMPTY_PLACEHOLDER}</Text>
      </Section>
    </>
  )
})

export const portRow = ({ call: { port } }: RequestBase): DetailRow => ({
  leftText: translate('MS_port_of_service'),
  rightText: port.display ?? port.portName,
})

export const stayRows = ({ call: { eta, portStay } }: RequestBase): DetailRow[] => [
  { leftText: translate('lang_ETA'), rightText: eta && format(eta, DISPLAY_TIME_V1) },
  {
    leftText: translate('lang_PortStay'),
    rightText: portStay && `${portStay}${formFor(portStay, translate('lang_day'))}`,
  },
]

const styles = StyleSheet.create({ text: { ...textNormalBlack, lineHeight: 20 } })
