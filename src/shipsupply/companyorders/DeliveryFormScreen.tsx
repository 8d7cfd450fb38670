/*
 * Lets a seller price the lines of an order, add costs and a remark, settle the delivery and send
 * the result. The screen keeps no figures itself: OrderOffer holds the order, takes the input
 * through its methods and gives back the totals that are drawn. While freight is undefined the
 * foot asks for it first; after that the same button submits. The form is there for status NW
 * alone, and an order with another status shows just its head.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { gotoTermsWebDetails } from '@/common/pages'
import { CheckBox } from '@/components/inputs/CheckBox'
import { NumberBox } from '@/components/inputs/NumberBox'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { PriceRows } from '@/kit/prices/PriceRows'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { MOST } from '../common/mostPieces'
import { DeliveryChoice } from './DeliveryChoice'
import { Costs } from './OfferCosts'
import { type OfferedLine, OrderOffer } from './OrderOffer'
import { DeliverTo, OrderHead } from './OrderParts'
import { isBrought } from './orderSteps'
import { typedBox } from './typedBox'

export interface OwnOrderParams {
  id: string
  /** The line of business: ship supply without one. */
  role?: string
}

/** A seller says what an order comes to, and who brings it. */
export default observer(function DeliveryFormScreen({ navigation, route }: ScreenProps<OwnOrderParams>) {
  const { id, role } = route.params
  // The offer learns at its creation whether this line of business has goods brought, by the same
  // test that shows the address and delivery parts below.
  const offer = useWritten(() => new OrderOffer(isBrought(role)))
  const { order, check, freight } = offer
  // An order still loading has no data and must not count as settled, hence the first test. Once
  // it is read with a status other than NW, there is nothing left to write here.
  useNothingLeft(order.data !== undefined && order.data.status !== 'NW')
  // The void drops the promise, since an effect may return nothing but a cleanup function. The
  // order is loaded again if the id or the store changes.
  useEffect(() => void order.load(id, false), [order, id])
  // The message and the way back follow a truthy answer alone; otherwise the seller stays on the
  // form.
  const submit = async () => {
    if (!(await offer.submit())) return
    Toast.success(translate('security_verify_success'))
    navigation.goBack()
  }
  // Compared with undefined and not tested for truth, so a freight of 0 counts as known and the
  // button submits.
  const needsFreight = freight === undefined
  // The delivery choice needs HRB in deliveryList: HRB with MYSELF gives two radios, HRB alone
  // gives one, and MYSELF alone or no list leaves the section out. The freight row depends on
  // offer.isByPlatform. Spots carry the line ids, so each product has a place of its own in the
  // form.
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
            <OrderHead order={record} role={role} isBuyer={false} />
            {isBrought(role) && <DeliverTo order={record} />}
            <Section title={translate('SS_order_detail_Order_Requirements')}>
              {offer.lines.map((line) => (
                <Spot key={line.id} at={line.id}>
                  <PricedProduct line={line} offer={offer} />
                </Spot>
              ))}
            </Section>
            {isBrought(role) && record.deliveryList?.includes('HRB') && (
              <DeliveryChoice offer={offer} isFree={record.deliveryList.includes('MYSELF')} />
            )}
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
                  offer.isByPlatform && {
                    title: translate('SS_cartdetails_totalfee_deliveryf'),
                    amount: freight,
                  },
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
 * The price is passed on as typed text, while the quantity is turned into a number. A quantity
 * that the stepper reports as wrong goes to noteWrongQty and does not reach setLine, so the offer
 * hears of the mistake without getting a bad number.
 */
const PricedProduct = observer(function PricedProduct({ line, offer }: OfferProps & { line: OfferedLine }) {
  // Read out together with the product's name, since the form has a price box for each line and
  // they would otherwise sound alike.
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
            style={styles.price}
          />
        </>
      }
      quantity={
        <QuantityStepper
          value={line.qty}
          max={MOST}
          isFastChangeText
          onValueChange={(text, error) =>
            error ? offer.noteWrongQty(line) : offer.setLine(line, { qty: Number(text) })
          }
        />
      }
    >
      {line.uom && <Text style={textNormalGrey}>{line.uom}</Text>}
    </CartLineRow>
  )
})

/**
 * The box and the sentence both call agree, while the link opens the terms without agreeing. The
 * sentence is hidden from screen readers because the box already carries the whole text as its
 * label.
 */
const Agreement = observer(function Agreement({ offer }: OfferProps) {
  const [sentence, terms] = [translate('mobile_bunkering_Agree'), translate('MS_terms_and_conditions')]
  return (
    <Section>
      <View style={styles.agreement}>
        <CheckBox accessibilityLabel={sentence + terms} checked={offer.isAgreed} onPress={offer.agree} />
        <Text style={styles.sentence}>
          <Text aria-hidden onPress={offer.agree}>
            {sentence}
          </Text>
          <Text role="link" style={styles.link} onPress={gotoTermsWebDetails}>
            {terms}
          </Text>
        </Text>
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  price: { ...typedBox, flex: 1 },
  agreement: {
    flexDirection: 'row',
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_small,
  },
  sentence: { ...textNormalBlack, flex: 1 },
  link: { color: AppColors.baseColor },
})
