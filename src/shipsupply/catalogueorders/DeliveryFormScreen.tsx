/*
 * Lets a seller price an order in status 'NW' and hand the offer in; in any other status the same
 * page shows the order's head instead. One OrderOffer carries the lines, added costs, delivery
 * choice, pickup address, remark and agreement. The sections read from it and write back through
 * its methods, so they keep no copies of their own. The order has to load first, because
 * RecordPage draws both body and footer from that store. The footer then leads either to asking
 * for the freight or to submitting, depending on whether the freight is known yet.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { gotoTermsWebDetails } from '@/common/pages'
import { ImageButton } from '@/components/buttons/ImageButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { NumberBox } from '@/components/inputs/NumberBox'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { TextBox } from '@/components/inputs/TextBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { openCountryPicker } from '@/components/select/CountryCodeList'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock } from '@/kit/form/ContactBlock'
import { LineRows } from '@/kit/form/LineRows'
import { Pair } from '@/kit/form/Pair'
import { Spot } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { PriceRows } from '../common/priceRows'
import { type AddedCost, type OfferedLine, OrderOffer } from './OrderOffer'
import { OrderHead } from './OrderParts'
import { PackageFields } from './PackageFields'

/**
 * The id is enough to open the page: the record is loaded with it, so a caller doesn't pass the
 * order itself.
 */
export interface OwnOrderParams {
  id: string
}

/** A seller says what an order comes to, and who brings it. */
export default observer(function DeliveryFormScreen({ navigation, route }: ScreenProps<OwnOrderParams>) {
  const { id } = route.params
  // Methods such as askFreight, setRemark, addCost and agree are handed on without the object, so
  // OrderOffer has to keep them working when they are called detached.
  const offer = useWritten(() => new OrderOffer())
  // Freight is read here, during the render of an observer, so that its arrival can redraw the
  // page and switch the footer button. Read in an effect or a callback alone, it would not be
  // tracked.
  const { order, check, freight } = offer
  // The `void` drops what load returns, since React accepts only a cleanup function or nothing
  // from an effect. A changed id loads the other order.
  useEffect(() => void order.load(id, false), [order, id])
  // A falsy answer from the offer ends it here: no toast, and the page stays open with what was
  // typed.
  const submit = async () => {
    if (!(await offer.submit())) return
    Toast.success(translate('security_verify_success'))
    // The seller may have left while the offer was on its way. Going back then would close
    // whichever screen is in front now, so only the toast appears.
    if (navigation.isFocused()) navigation.goBack()
  }
  // Only undefined means that the freight is still to be asked for. A freight of 0 is a known
  // price: the button then submits, while a plain truthiness test would keep asking.
  const needsFreight = freight === undefined
  return (
    <RecordPage
      title={translate('BUTTON_QUOTE_NOW')}
      navigation={navigation}
      store={order}
      check={check}
      foot={({ status }) =>
        status === 'NW' && (
          <PriceFooterBar
            amountName={translate('lang_GrandTotal')}
            amountValue={offer.total}
            titles={[translate(needsFreight ? 'SS_co_ask_freight' : 'lang_submit')]}
            footerButtonClick={needsFreight ? offer.askFreight : submit}
          />
        )
      }
    >
      {(record) =>
        record.status === 'NW' ? (
          <>
            <Section title={translate('SS_order_detail_Order_Requirements')}>
              {offer.lines.map((line) => (
                <Spot key={line.id} at={line.id}>
                  <PricedProduct line={line} offer={offer} />
                </Spot>
              ))}
            </Section>
            {record.deliveryList?.includes('HRB') && <DeliveryChoice offer={offer} />}
            <Costs offer={offer} />
            <Section>
              <RemarksBox
                title={translate('lang_remarks')}
                value={offer.remark}
                onChangeText={offer.setRemark}
              />
            </Section>
            <Section title={translate('lang_Total_Fee')} padded>
              <PriceRows
                lines={[
                  { title: translate('lang_Product_Subtotal'), amount: offer.productTotal },
                  { title: translate('SS_cartdetails_totalfee_deliveryf'), amount: freight },
                  { title: translate('lang_GrandTotal'), amount: offer.total, look: 'total' },
                ]}
              />
            </Section>
            <Spot at="agreement">
              <Agreement offer={offer} />
            </Spot>
          </>
        ) : (
          <OrderHead order={record} isBuyer={false} />
        )
      }
    </RecordPage>
  )
})

interface OfferProps {
  offer: OrderOffer
}

/**
 * The price is passed on as the box reports it, but the quantity becomes a number first: "3" is
 * stored as 3. When the stepper reports an error nothing is written, so the offer keeps the last
 * quantity it accepted.
 */
const PricedProduct = observer(function PricedProduct({ line, offer }: OfferProps & { line: OfferedLine }) {
  // The name of the product is added to this for the spoken label, since the price boxes of
  // several lines would otherwise all sound the same.
  const label = `${translate('cartdetails_details_unitprice')} (${translate('lang_USD')})`
  return (
    <CartLineRow
      name={line.name}
      picture={line.imageUrl}
      price={
        <>
          <Text style={textNormalGrey}>{translate('lang_USD')}</Text>
          <NumberBox
            accessibilityLabel={`${label}, ${line.name}`}
            placeholder="0.00"
            maxLength={10}
            value={line.price}
            onChangeText={(price) => offer.setLine(line, { price })}
            style={[styles.box, styles.price]}
          />
        </>
      }
      quantity={
        <QuantityStepper
          value={line.qty}
          isFastChangeText
          onValueChange={(text, error) => (error ? undefined : offer.setLine(line, { qty: Number(text) }))}
        />
      }
    >
      {line.uom && <Text style={textNormalGrey}>{line.uom}</Text>}
    </CartLineRow>
  )
})

/** The platform needs to know what it fetches, and where. */
const DeliveryChoice = observer(function DeliveryChoice({ offer }: OfferProps) {
  // Both radios look at the same flag and each compares it with its own value, so they can't both
  // be checked: true marks the first, false the second, and undefined would mark neither. A press
  // sets the value rather than flipping it, so pressing the checked one again changes nothing.
  const choice = (isByPlatform: boolean, label: string) => (
    <CheckBox
      kind="radio"
      label={translate(label)}
      checked={offer.isByPlatform === isByPlatform}
      style={styles.choice}
      onPress={() => offer.setByPlatform(isByPlatform)}
    />
  )
  // The page shows this choice only when the deliveryList of the order includes 'HRB'; a missing
  // list counts as no. The fields for packages, sender and pickup are mounted only for platform
  // delivery. Their values belong to the offer, so unmounting them doesn't by itself drop what was
  // typed.
  return (
    <>
      <Section title={translate('createrfq_common_delivery_info')}>
        {choice(true, 'cartdetails_package_usehrbdeli')}
        {choice(false, 'cartdetails_package_arrangedel')}
      </Section>
      {offer.isByPlatform && (
        <>
          <PackageFields packages={offer.packages} />
          <ContactBlock
            title={translate('SS_co_pickup_from')}
            contact={offer.sender}
            rows={['contactName', 'contactNo', 'contactEmail']}
            required={['contactName', 'contactNo', 'contactEmail']}
          />
          <PickupAddress offer={offer} />
        </>
      )}
    </>
  )
})

/**
 * One key of the address serves for the value, the update and the Spot around a field, so the
 * three can't drift apart. The country is the exception: it is picked, not typed, and sits on the
 * offer beside the address.
 */
const PickupAddress = observer(function PickupAddress({ offer }: OfferProps) {
  // Called as a plain function, not used as a component. A component defined in here would be a
  // new type on each render, and React would remount the input and lose the focus while typing.
  // Fields are required unless the caller says otherwise, as address2 and state do.
  const text = (field: keyof OrderOffer['address'], label: string, required = true) => (
    <Spot at={field}>
      <FieldRow
        layout="above"
        frame="line"
        required={required}
        label={label}
        placeholder={translate('HM_tool_valuator_form_enter')}
        input={{
          value: offer.address[field],
          // The brackets make the field's name the key, so typing a city sends { city: 'Oslo' }
          // and not the whole address.
          onChangeText: (typed) => offer.setAddress({ [field]: typed }),
        }}
      />
    </Spot>
  )
  // The picker opens with the present country selected, if there is one. Closing it without a
  // result leaves that country in place.
  const choose = async () => {
    const country = await openCountryPicker({ selectedId: offer.country?.iso })
    if (country) offer.setCountry(country)
  }
  return (
    <Section>
      {text('address', translate('lang_Address'))}
      {text('address2', `${translate('lang_Address')} 2`, false)}
      <Pair>
        {text('city', translate('lang_city'))}
        {text('postCode', translate('lang_PostalCode'))}
      </Pair>
      <Pair>
        {text('state', translate('SS_cartdetails_step1_statename'), false)}
        <Spot at="country">
          <FieldRow
            layout="above"
            frame="line"
            required
            label={translate('lang_Country')}
            placeholder={translate('CH_Select')}
            value={offer.country?.name}
            onPress={() => void choose()}
          />
        </Spot>
      </Pair>
    </Section>
  )
})

/**
 * The place counts from 1 and follows the position in the list: after the first cost is removed,
 * the former second is announced as 1.
 */
const Costs = observer(function Costs({ offer }: OfferProps) {
  return (
    <Section title={translate('ME_mybusiness_additionalcost_commonheader_title')}>
      <Spot at="costs">
        <LineRows lines={offer.costs} addText={translate('SS_co_add_cost')} onAdd={offer.addCost}>
          {(cost, index) => <Cost cost={cost} place={index + 1} offer={offer} />}
        </LineRows>
      </Spot>
    </Section>
  )
})

/**
 * Changes and removal name the cost object and not its place, because places shift when an earlier
 * row goes. The label of the delete button uses the typed cost type and falls back to the place
 * while that is empty, for example "2".
 */
const Cost = observer(function Cost({ cost, place, offer }: OfferProps & { cost: AddedCost; place: number }) {
  // The name serves as placeholder and as spoken label. The amount is only spoken, as its box
  // shows the currency instead.
  const [name, amount] = [translate('ME_mybusiness_additionalcost_lable_display'), translate('lang_Amount')]
  return (
    <View style={styles.cost}>
      <TextBox
        accessibilityLabel={`${name} ${place}`}
        placeholder={name}
        maxLength={50}
        value={cost.costType}
        onChangeText={(costType) => offer.setCost(cost, { costType })}
        style={[styles.box, styles.name]}
      />
      <NumberBox
        accessibilityLabel={`${amount} ${place}`}
        placeholder={translate('lang_USD')}
        maxLength={10}
        value={cost.amount}
        onChangeText={(typed) => offer.setCost(cost, { amount: typed })}
        style={[styles.box, styles.amount]}
      />
      <ImageButton
        icon={images.icon.delete}
        accessibilityLabel={`${translate('lang_delete')} ${cost.costType || place}`}
        onPress={() => offer.removeCost(cost)}
      />
    </View>
  )
})

/**
 * The link lies inside the text of the checkbox but has its own onPress. The innermost text takes
 * the press, so opening the terms doesn't also call agree.
 */
const Agreement = observer(function Agreement({ offer }: OfferProps) {
  // Two texts, because only the second is a link. They are joined without a space, on the screen
  // and in the spoken label, so any gap between them has to come from the translation.
  const [sentence, terms] = [translate('mobile_bunkering_Agree'), translate('MS_terms_and_conditions')]
  return (
    <Section>
      <CheckBox
        accessibilityLabel={sentence + terms}
        checked={offer.isAgreed}
        style={styles.choice}
        onPress={offer.agree}
      >
        <Text style={styles.sentence}>
          {sentence}
          <Text role="link" style={styles.link} onPress={gotoTermsWebDetails}>
            {terms}
          </Text>
        </Text>
      </CheckBox>
    </Section>
  )
})

/**
 * In a cost row, name and amount share the width left beside the delete button at about three to
 * two: of 250 points, roughly 150 and 100.
 */
const styles = StyleSheet.create({
  box: {
    ...textNormalBlack,
    minWidth: 0,
    minHeight: 40,
    paddingHorizontal: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  price: { flex: 1 },
  choice: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_small },
  cost: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 56,
    paddingHorizontal: AppDimens.margin,
  },
  name: { flex: 3 },
  amount: { flex: 2, textAlign: 'right' },
  sentence: { ...textNormalBlack, flex: 1 },
  link: { color: AppColors.baseColor },
})
