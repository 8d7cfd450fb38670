import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V1 } from '@/common/dates'
import { FieldRow } from '@/components/inputs/FieldRow'
import { VesselNameField } from '@/components/named/VesselNameField'
import { PopularPortTypeMS } from '@/components/select/ports'
import { serverTime } from '@/core/session/serverTime'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { DateRow, PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import type { ServiceCall } from './ServiceCall'

interface CallFieldsProps {
  call: ServiceCall
}

/** The port, unless it is settled: prices hold for one alone. */
export const ServicePortField = observer(function ServicePortField({
  call,
  isSettled,
}: CallFieldsProps & { isSettled?: boolean }) {
  const { port } = call
  return (
    <Spot at="port">
      {isSettled ? (
        <FieldRow
          layout="above"
          frame="line"
          label={translate('lang_Port')}
          value={port.display ?? port.portName}
          flag={port.countryCode}
        />
      ) : (
        <PortRow
          label={translate('lang_Port')}
          required={call.isRequired('port')}
          popular={PopularPortTypeMS}
          port={port}
          onPort={call.setPort}
        />
      )}
    </Spot>
  )
})

interface VesselFieldProps extends CallFieldsProps {
  /** A price can be for her alone. */
  isSettled?: boolean
  /** It takes only a vessel that the search knows by her numbers. */
  isKnown?: boolean
}

/** The vessel, unless she is settled. Also a barge or a newbuilding that no search finds can need help. */
export const VesselField = observer(function VesselField({ call, isSettled, isKnown }: VesselFieldProps) {
  const { vesselName, imo, mmsi } = call.vessel ?? {}
  const numbers = [imo && `IMO ${imo}`, mmsi && `MMSI ${mmsi}`].filter(Boolean).join(' · ')
  const text = [vesselName, numbers].filter(Boolean).join('\n')
  return (
    <Spot at="vessel">
      {isSettled ? (
        <FieldRow layout="above" frame="line" label={translate('lang_VesselName')} value={text} lines={2} />
      ) : (
        <VesselNameField
          canBeTyped={!isKnown}
          isRequired={call.isRequired('vessel')}
          vesselName={text}
          setSelectedVessel={call.setVessel}
        />
      )}
    </Spot>
  )
})

const WHOLE_DAYS = /^([1-9]\d*)?$/

interface EtaFieldProps extends CallFieldsProps {
  /** Nobody has to know the hour. */
  isDay?: boolean
}

export const EtaField = observer(function EtaField({ call, isDay }: EtaFieldProps) {
  return (
    <Spot at="eta">
      <DateRow
        label={translate('lang_ETA')}
        required={call.isRequired('eta')}
        mode={isDay ? undefined : 'datetime'}
        pattern={isDay ? undefined : DISPLAY_TIME_V1}
        date={call.eta}
        onDate={call.setEta}
        min={call.mayHaveCome ? undefined : new Date(serverTime())}
      />
    </Spot>
  )
})

interface StayFieldsProps extends CallFieldsProps {
  /** Of the days that she stays. */
  digits?: number
}

/** When she comes, and for how long. */
export const StayFields = observer(function StayFields({ call, digits = 3 }: StayFieldsProps) {
  const { portStay, setPortStay } = call
  return (
    <>
      <EtaField call={call} />
      <Spot at="portStay">
        <FieldRow
          layout="above"
          frame="line"
          label={translate('lang_PortStay')}
          extra={formFor(portStay, translate('lang_day')).trim()}
          placeholder={translate('MS_no_of_day')}
          required={call.isRequired('portStay')}
          input={{
            value: portStay,
            keyboardType: 'number-pad',
            filter: (typed) => (WHOLE_DAYS.test(typed) && typed.length <= digits ? typed : portStay),
            onChangeText: setPortStay,
          }}
        />
      </Spot>
    </>
  )
})

const ROWS: ContactField[] = ['contactNo', 'contactEmail', 'companyName', 'contactName']

interface CallContactProps extends CallFieldsProps {
  title?: string
  /** In another order. */
  rows?: ContactField[]
}

/** Whom the supplier asks for. */
export const CallContact = observer(function CallContact({ call, title, rows = ROWS }: CallContactProps) {
  const { hasFixedContact, contact } = call
  return (
    <ContactBlock
      contact={contact}
      title={
        title ??
        translate(
          hasFixedContact ? 'MS_Form_Request_Contact_Info' : 'MS_Form_Request_Contact_Info_one_required',
        )
      }
      rows={rows}
      required={hasFixedContact ? rows.filter(call.isRequired) : undefined}
    />
  )
})
