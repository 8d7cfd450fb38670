/*
 * Turns a delivery record into rows of label and text. The code in deliveryTo decides which rows
 * there are: an address and company ashore, a country while it is open, otherwise the ship with
 * its place and dates. Two small tables turn codes into translated words, and other pages can use
 * them through the exported helpers.
 */
import { observer } from 'mobx-react-lite'
import { DISPLAY_DATE_V4, format } from '@/common/dates'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'

/** Where, when and to whom supplies are brought. */
export interface DeliveryRecord {
  /**
   * One of the codes in WAYS. Any other value, or none, is laid out like a delivery on board.
   */
  deliveryTo?: string
  /** Where the ship lies. */
  onboardType?: string
  vesselName?: string
  deliveryPort?: string
  countryName?: string
  address?: string
  postalCode?: string
  /**
   * A time for format; 0 counts as not given, here and in etd.
   */
  eta?: number
  etd?: number
  companyName?: string
  contactPerson?: string
  contactNo?: string
  contactNoCountry?: string
  email?: string
}

/**
 * Holds translation keys, not words, because the table is built once while the language is looked
 * up at each drawing.
 */
const WAYS: Record<string, string | undefined> = {
  Onboard_Ship: 'SS_delivery_onboard_the_ship',
  Onshore_Address: 'SS_delivery_onshore_address',
  TBA: 'SS_tba',
}
const PLACES: Record<string, string | undefined> = {
  Anchorage: 'SS_anchorage',
  AtBerth: 'SS_at_berth',
  Alongside: 'SS_alongside',
  OPL: 'SS_OPL',
}

/**
 * A code without an entry is shown as it is, with its first underscore made a space: Near_Port
 * reads Near Port. No code gives an empty text.
 */
const named = (keys: typeof WAYS, code = '') => {
  const key = keys[code]
  return key ? translate(key) : code.replace('_', ' ')
}

export const getDeliveryStr = (code?: string) => named(WAYS, code)
export const getOnboardType = (code?: string) => named(PLACES, code)

const day = (time?: number) => (time ? format(time, DISPLAY_DATE_V4) : '')

export const DeliveryDetails = observer(function DeliveryDetails({ delivery }: { delivery: DeliveryRecord }) {
  // Ashore and open exclude each other; where both are false, the ship's location and dates are
  // shown.
  const isOnshore = delivery.deliveryTo === 'Onshore_Address'
  const isOpen = delivery.deliveryTo === 'TBA'
  const { vesselName, address, postalCode, companyName, contactPerson, email } = delivery
  // Kept apart because it stands near the top for a delivery on board or an open one, but at the
  // end for one ashore.
  const ship = { leftText: translate('SS_Vessel_Name'), rightText: vesselName }
  const dates = [
    { leftText: translate('SS_ETA'), rightText: day(delivery.eta) },
    // Whoever has the platform find the supplies is not asked for it.
    delivery.etd && { leftText: translate('SS_ETD'), rightText: day(delivery.etd) },
  ]
  return (
    <Section title={translate('lang_deliverydetail')} padded>
      <InfoRows
        hiddenColon
        rows={[
          {
            leftText: translate('SS_delivery_instruction'),
            rightText: getDeliveryStr(delivery.deliveryTo),
          },
          !isOnshore && ship,
          { leftText: translate('SS_Delivery_Port'), rightText: delivery.deliveryPort },
          isOnshore && {
            leftText: translate('SS_Delivery_Address_RFQ'),
            rightText: [address, postalCode && `(${postalCode})`].filter(Boolean).join(' '),
          },
          isOpen && { leftText: translate('lang_Country'), rightText: delivery.countryName },
          !(isOnshore || isOpen) && {
            leftText: translate('SS_chat_ship_location'),
            rightText: getOnboardType(delivery.onboardType),
          },
          ...(isOnshore || isOpen ? [] : dates),
          isOnshore && companyName && { leftText: translate('lang_Company_Name'), rightText: companyName },
          { leftText: translate('lang_contact_person'), rightText: contactPerson },
          phoneRow(translate('SS_contactNo'), delivery.contactNo, delivery.contactNoCountry),
          { leftText: translate('SS_contact_us_email'), rightText: email },
          // Ashore, the ship only says for whom it is, where there is one.
          ...(isOnshore && (vesselName || delivery.eta) ? [vesselName && ship, ...dates] : []),
        ]}
      />
    </Section>
  )
})
