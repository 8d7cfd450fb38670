import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { RadioGroup } from '@/components/named/RadioGroup'
import { VesselNameField } from '@/components/named/VesselNameField'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { ContactBlock } from '@/kit/form/ContactBlock'
import { PeriodRows } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { DeliveryPlan } from './DeliveryPlan'
import type { DeliverTo, ShipLocation } from './records'

const WAYS: { value: DeliverTo; title: string; text: string }[] = [
  {
    value: 'Onboard_Ship',
    title: 'SS_delivery_onboard_the_ship',
    text: 'SS_delivery_to_anchorage_berth_OPL',
  },
  { value: 'Onshore_Address', title: 'SS_delivery_onshore_address', text: 'SS_delivery_local_agency' },
]

const PLACES: { value: ShipLocation; title: string }[] = [
  { value: 'AtBerth', title: 'SS_at_berth' },
  { value: 'Anchorage', title: 'anchorage' },
  { value: 'OPL', title: 'SS_OPL' },
]

interface DeliveryFieldsProps {
  plan: DeliveryPlan
  /** Another port can be chosen. */
  hasOwnPort?: boolean
}

/** Where, when and to whom it is brought. */
export const DeliveryFields = observer(function DeliveryFields({ plan, hasOwnPort }: DeliveryFieldsProps) {
  const { isOnBoard, contact } = plan
  const typed = (at: string, label: string, value: string, onChangeText: (text: string) => void) => (
    <FieldRow
      layout="above"
      frame="line"
      required={at === 'address'}
      label={translate(label)}
      placeholder={translate('HM_tool_valuator_form_enter')}
      input={{ value, onChangeText }}
    />
  )
  return (
    <>
      <Section>
        <FieldRow
          layout="above"
          frame="line"
          label={translate('SS_delivery_port_store_value')}
          value={plan.port.display}
          required={hasOwnPort}
          onPress={hasOwnPort ? () => void plan.choosePort() : undefined}
        />
        <View accessibilityRole="radiogroup" style={styles.ways}>
          {WAYS.map(({ value, title, text }) => (
            <CheckBox
              key={value}
              kind="radio"
              accessibilityLabel={translate(title)}
              checked={plan.deliverTo === value}
              onPress={() => plan.setDeliverTo(value)}
            >
              <View style={styles.way}>
                <Text style={textNormalBlack}>{translate(title)}</Text>
                <Text style={textSmallGrey}>{translate(text)}</Text>
              </View>
            </CheckBox>
          ))}
        </View>
      </Section>
      <Section>
        <Spot at="vessel">
          <VesselNameField
            canBeTyped
            isRequired={isOnBoard}
            vesselName={plan.vessel?.vesselName}
            setSelectedVessel={plan.setVessel}
          />
        </Spot>
        <Spot at="dates">
          <PeriodRows
            beside
            required={isOnBoard}
            labels={[translate('lang_ETA'), translate('lang_ETD')]}
            from={plan.eta}
            to={plan.etd}
            onFrom={plan.setEta}
            onTo={plan.setEtd}
          />
        </Spot>
        {isOnBoard ? (
          <View style={styles.places}>
            <Text style={textSmallGrey}>{translate('SS_chat_ship_location')}</Text>
            <RadioGroup
              data={PLACES.map(({ value, title }) => ({ value, name: translate(title) }))}
              value={plan.shipLocation}
              onCheck={plan.setShipLocation}
            />
          </View>
        ) : (
          <>
            {currentUser.isLogin && (
              <FieldRow
                frame="line"
                labelWidth="auto"
                label={translate('SS_address_list')}
                onPress={() => void plan.chooseAddress()}
              />
            )}
            <Spot at="address">{typed('address', 'SS_Delivery_Address', plan.address, plan.setAddress)}</Spot>
            {typed('postalCode', 'lang_PostalCode', plan.postalCode, plan.setPostalCode)}
          </>
        )}
      </Section>
      {plan.asksContact && (
        <ContactBlock
          contact={contact}
          rows={['contactName', 'contactNo', 'contactEmail']}
          required={['contactName']}
        />
      )}
    </>
  )
})

const styles = StyleSheet.create({
  ways: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
  way: { flex: 1, gap: AppDimens.space_2, paddingVertical: AppDimens.space_min },
  places: { padding: AppDimens.margin, paddingBottom: AppDimens.space_min },
})
