/*
 * Shows the two sides of an order: the buyer's contact details as plain rows, and the supplier as
 * a card with logo, rating, contact rows and a chat button. Both build their contact rows with the
 * same helper. What the card offers depends on the order: its type decides on the contact rows and
 * on whether there is a chat, its kind and the supplier's `isMarine` on whom the chat is with.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ConversationStore } from '@/chat'
import { formatCurrency } from '@/common/numbers'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { PartyCard } from '@/kit/record/PartyCard'
import { isNewOrder, isReadOnly, kindOfOrder, type OrderKind } from '../kinds'
import type { OrderProps } from './parts'

/**
 * The phone row comes ready made, because the callers derive it differently. The ship owner's
 * number is passed along with its country; the supplier's gets a single leading plus, so that
 * `6512` and `+6512` both become `+6512`.
 */
const reachedBy = (contactPerson?: string, email?: string, phone?: DetailRow) => [
  { leftText: translate('lang_contact_person'), rightText: contactPerson },
  { leftText: translate('lang_Email'), rightText: email },
  phone,
]

/** Who has sent the request. */
export const ShipOwnerInfo = observer(function ShipOwnerInfo({ order }: OrderProps) {
  const { companyName, contactPerson, email, contactNo, contactNoCountry } = order.details.contactInfo
  return (
    <Section title={translate('lang_Ship_Owner_Information')} padded>
      <InfoRows
        rows={[
          { leftText: translate('lang_CompanyName'), rightText: companyName },
          ...reachedBy(
            contactPerson,
            email,
            phoneRow(translate('lang_Contact_Number'), contactNo, contactNoCountry),
          ),
        ]}
      />
    </Section>
  )
})

/** Whoever carries these out, the customer service speaks for them. */
const LED_BY_PLATFORM: readonly OrderKind[] = ['helicopter', 'tanks', 'emergency']

/** It begins with the dialling code. */
const ofSupplier = (number?: string) => number && `+${String(number).replace('+', '')}`

/** Who serves the vessel, or has made the offer. Some leave the talking to the customer service. */
export const SupplyInfo = observer(function SupplyInfo({ order }: OrderProps) {
  // The supplier is missing as long as none is settled on or shown, and then there is no card at
  // all.
  const { finalSupplierInfo: supplier, orderInfo } = order.details
  if (!supplier) return null
  // A rating of 0 counts as none: the stars and the figure beside them are left out.
  const { rating, isMarine, userId } = supplier
  // When this holds, the chat is opened with the request id alone; otherwise the supplier's
  // `userId` goes with it. An order that is read-only has no chat handler in either case.
  const isLed = isMarine || LED_BY_PLATFORM.includes(kindOfOrder(order))
  return (
    <PartyCard
      title={translate('BU_supplier_info')}
      logo={supplier.supplierLogoUrl}
      name={supplier.supplierName}
      under={
        rating ? (
          <View style={styles.rating}>
            <Stars value={rating} size={14} />
            <Text style={textSmallGrey}>{`${formatCurrency(rating, 1)}/5.0`}</Text>
          </View>
        ) : undefined
      }
      // Those of the first generation do not say how to reach one.
      rows={
        isNewOrder(order.type)
          ? reachedBy(
              supplier.contactPerson,
              supplier.email,
              phoneRow(translate('lang_Contact_Number'), ofSupplier(supplier.contactNo)),
            )
          : undefined
      }
      onChat={
        isReadOnly(order.type)
          ? undefined
          : () => ConversationStore.getMSChatWithParams(orderInfo.rfqId, isLed ? undefined : userId)
      }
    />
  )
})

const styles = StyleSheet.create({
  rating: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
})
