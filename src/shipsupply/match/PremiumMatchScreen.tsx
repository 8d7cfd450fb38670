/*
 * Draws the form for a premium match: the list or photos, the place of delivery and the remarks.
 * The entries live in a PremiumMatch store, while the agreement to the terms has a store of its
 * own that is handed over on sending. The way of delivery decides which rows appear, and these
 * conditions have to agree with the store's check, or a fault would point to a row that is not on
 * the page. For the same reason the names given to Spot are the ones that a fault carries in its
 * at field.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { TermsStore } from '@/account'
import { BottomButton } from '@/components/buttons/BottomButton'
import { Tabs } from '@/components/display/Tabs'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { RadioGroup } from '@/components/named/RadioGroup'
import { VesselNameField } from '@/components/named/VesselNameField'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { currentUser } from '@/core/user/currentUser'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { CountryRow, DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import type { DeliverTo, ShipLocation } from '../order/records'
import { PremiumMatch } from './PremiumMatch'

/**
 * The place in this list is the number of the tab in both directions: the selected tab is found by
 * its value, and a press reads the value at its index. A press on index 1 therefore sets
 * Onshore_Address. An index outside the list falls back to Onboard_Ship.
 */
const WAYS: { value: DeliverTo; title: string }[] = [
  { value: 'Onboard_Ship', title: 'SS_onboard_ship' },
  { value: 'Onshore_Address', title: 'SS_onshore_address' },
  { value: 'TBA', title: 'SS_tba' },
]

/**
 * The choice is made by value, so the order here matters only for the display. A new form begins
 * with Alongside, the second entry.
 */
const PLACES: { value: ShipLocation; title: string }[] = [
  { value: 'Anchorage', title: 'anchorage' },
  { value: 'Alongside', title: 'SS_alongside' },
]

/**
 * Belongs to Onboard_Ship alone, as that is the only way of delivery for which the store sends
 * shipLocation.
 */
const ShipPlace = observer(function ShipPlace({ store }: { store: PremiumMatch }) {
  return (
    <View style={styles.places}>
      <Text style={textSmallGrey}>{translate('SS_chat_ship_location')}</Text>
      <RadioGroup
        data={PLACES.map(({ value, title }) => ({ value, name: translate(title) }))}
        value={store.shipLocation}
        onCheck={store.setType}
      />
    </View>
  )
})

const AddressRows = observer(function AddressRows({ store }: { store: PremiumMatch }) {
  // Guests get the text field without the row for saved addresses. A saved address fills the same
  // field, and typing in it afterwards breaks the tie to the saved one. The Spot surrounds the
  // field only, since that is where a missing address has to be put in.
  return (
    <>
      {currentUser.isLogin && (
        <FieldRow
          frame="line"
          labelWidth="auto"
          label={translate('SS_address_list')}
          onPress={() => void store.chooseAddress()}
        />
      )}
      <Spot at="address">
        <FieldRow
          layout="above"
          frame="line"
          required
          label={translate('SS_Delivery_Address')}
          placeholder={translate('HM_tool_valuator_form_enter')}
          input={{ value: store.address, onChangeText: store.onAddressChange, maxLength: 200 }}
        />
      </Spot>
    </>
  )
})

/** Asks the platform to find what a list or photos show. */
export default observer(function PremiumMatchScreen({ navigation }: ScreenProps) {
  // The store is Lasting: its written fields can be kept and handed back to a new store through
  // takeBack, which plain useState would not do.
  const store = useWritten(() => new PremiumMatch())
  // The function makes one TermsStore for the life of the page. The agreement is not among the
  // written fields of the form.
  const [terms] = useState(() => new TermsStore(true))
  const { deliverTo } = store
  // Marks the vessel and the date as required, just as the store's check insists on them only for
  // this way. For an address on shore both rows are shown but may stay empty.
  const isOnBoard = deliverTo === 'Onboard_Ship'
  // Adds the country and the tip about the fee, and takes the date away. The vessel stays as an
  // optional row, because its name is sent with TBA too.
  const isOpen = deliverTo === 'TBA'
  // The earliest date is taken from serverTime and not from the device's own clock, and it is
  // worked out again at each render. The store still checks the date on sending, because a form
  // can lie open until the chosen time has passed.
  return (
    <RecordPage
      title={translate('SS_Premium_Match')}
      navigation={navigation}
      check={store.check}
      terms={terms}
      foot={<BottomButton title={translate('lang_Send')} onPress={() => store.onSubmit(terms)} />}
    >
      <Section>
        <Spot at="documents">
          <DocumentUploadSection
            required
            headerTitleText={translate('SS_what_to_purchase')}
            uploadBtnText={translate('SS_upload_your_RFQ')}
            documentObservable={store.documentObservable}
          />
        </Spot>
      </Section>
      <Section title={translate('SS_where_to_deliver')}>
        <Tabs
          look="segments"
          labels={WAYS.map(({ title }) => translate(title))}
          style={styles.ways}
          tabStyle={styles.way}
          textStyle={styles.wayText}
          selected={WAYS.findIndex(({ value }) => value === deliverTo)}
          onSelect={(index) => store.setDeliverTo(WAYS[index]?.value ?? 'Onboard_Ship')}
        />
        {isOpen && <Text style={styles.tip}>{translate('SS_delivery_fee_tip')}</Text>}
        <Spot at="vessel">
          <VesselNameField
            canBeTyped
            isRequired={isOnBoard}
            vesselName={store.vessel?.vesselName}
            setSelectedVessel={store.setSelectedVessel}
          />
        </Spot>
        {isOpen && (
          <Spot at="country">
            <CountryRow
              required
              label={translate('lang_Country')}
              code={store.country?.iso}
              onCountry={store.setCountry}
            />
          </Spot>
        )}
        <FieldRow
          layout="above"
          frame="line"
          required
          label={translate('SS_delivery_port_store_value')}
          value={store.port.display}
          onPress={() => void store.choosePort()}
        />
        {!isOpen && (
          <Spot at="eta">
            <DateRow
              label={translate('SS_ETA')}
              required={isOnBoard}
              date={store.eta}
              min={new Date(serverTime())}
              onDate={store.setEta}
            />
          </Spot>
        )}
        {isOnBoard && <ShipPlace store={store} />}
        {deliverTo === 'Onshore_Address' && <AddressRows store={store} />}
      </Section>
      <Section>
        <RemarksBox
          title={translate('SS_remarks')}
          placeholder={translate('SS_enter_remarks_here')}
          value={store.remarks}
          onChangeText={store.setRemarks}
        />
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  ways: { marginHorizontal: AppDimens.space_small },
  // Some languages need two lines.
  way: { minHeight: 36 },
  wayText: { fontSize: AppDimens.font_size_small },
  tip: {
    marginHorizontal: AppDimens.margin,
    marginTop: AppDimens.space_small,
    padding: AppDimens.space_min,
    borderRadius: AppDimens.space_min,
    fontSize: AppDimens.font_size_small,
    color: AppColors.red,
    backgroundColor: AppColors.lightRed,
  },
  places: { padding: AppDimens.margin, paddingBottom: AppDimens.space_min },
})
