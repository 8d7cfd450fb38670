/*
 * Draws the editable quotation in two parts: the products with the other costs, and the delivery
 * with the grand total. Both share two stores: `store` holds what is typed into the fields, and
 * `sums` holds the lines, costs and packages and computes the amounts from them. Products, costs
 * and packages are written on screens of their own, which hand their results back to `sums`
 * through callbacks. The components observe both, so a changed price or method shows up in the
 * amounts without further calls.
 */
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { Text, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { TextButton } from '@/components/buttons/TextButton'
import { FormFields } from '@/components/forms/FormWidgets'
import { keyOf } from '@/components/forms/Widget'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { boxes, fieldsIn, type GroupFormProps, Total } from '@/rfq/trade'
import { firstStep, SECOND_STEP, Step } from './DeliveryMethodRows'
import { convertDeliveryPackageDataToDisplay } from './packageRows'
import type { OfferedLine, SupplyOffer } from './SupplyOffer'

interface SupplyFormProps extends GroupFormProps {
  sums: SupplyOffer
}

/**
 * One box for an offered line. Its fields write to `store` under keys of its own, while the total
 * is asked of `sums`, which reads those same keys.
 */
const Product = observer(function Product({
  offered,
  sums,
  store,
  navigation,
}: Omit<SupplyFormProps, 'group' | 'fields'> & { offered: OfferedLine }) {
  // These remarks are the buyer's. The seller's are typed into one of the fields of the line.
  const { productName, quantity, uom, remarks, isAdded } = offered.line
  // A row without content is left out. Quantity 4 with the unit 'Coil' reads "4 Coil", and without
  // a unit just "4".
  const rows = [
    quantity || uom
      ? { title: translate('lang_quantity'), content: [quantity, uom].filter(Boolean).join(' ') }
      : undefined,
    remarks ? { title: translate('lang_remarks'), content: remarks } : undefined,
  ]
  // Only lines that the seller has added can be deleted here; those of the request stay.
  return (
    <View style={boxes.box}>
      <Text style={boxes.name}>{productName}</Text>
      <DetailRows rows={rows.filter((row) => row !== undefined)} />
      <View style={boxes.fields}>
        <FormFields fields={offered.fields} store={store} navi={navigation} />
      </View>
      <Total
        label={translate('lang_Quotation_Edit_TotalPrice_label')}
        amounts={[money(sums.totalOf(offered))]}
      />
      {isAdded && (
        <TextButton
          color={AppColors.baseColor}
          buttonText={translate('lang_delete')}
          onPress={() => sums.removeProduct(offered)}
        />
      )}
    </View>
  )
})

/** The products with their prices, and what else changes the sum. */
export const SupplyForm = observer(function SupplyForm({ sums, store, group, navigation }: SupplyFormProps) {
  // Worked out again only for another group, so typing, which draws the form anew, leaves the
  // field list as it is.
  const fields = useMemo(() => fieldsIn(group.items), [group])
  // No start values are passed, so the screen opens empty. `addOwn` can be handed over bare
  // because `SupplyOffer` binds its methods.
  const addProduct = () =>
    navigation.navigate('ProductItemScreen', {
      submitCallback: sums.addOwn,
    })
  // Serves new and existing costs. With an index the screen starts from that cost and may delete
  // it; without one it starts empty and has nothing to delete.
  const writeBill = (index?: number) =>
    navigation.navigate('AdditionalCostScreen', {
      PackageItem: index === undefined ? undefined : sums.additionalBills[index],
      // An undefined index sets off the default of `putBill`, the length of the list at that
      // moment, so a new cost goes to the end.
      submitCallback: (bill) => sums.putBill(bill, index),
      deleteCallback: index === undefined ? undefined : () => sums.removeBill(index),
    })
  // 'productList' is also the place that `SupplyOffer` names in its fault when there is no
  // product, so the two names have to agree. The boxes are keyed by the name of their price field,
  // which differs even between two lines for the same product.
  return (
    <>
      <Spot at="productList">
        <View style={[boxes.list, boxes.inForm]}>
          {sums.products.map((offered) => (
            <Product
              key={offered.unitPrice}
              offered={offered}
              sums={sums}
              store={store}
              navigation={navigation}
            />
          ))}
          <AddButton title={translate('ME_mybusiness_shipsupply_commonheader_title')} onPress={addProduct} />
        </View>
      </Spot>
      <FormFields fields={fields} store={store} navi={navigation} />
      {sums.additionalBills.map(({ label, value }, index) => (
        <FieldRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two costs may look the same
          key={index}
          layout="beside"
          frame="line"
          label={label}
          value={money(value)}
          onPress={() => writeBill(index)}
        />
      ))}
      <View style={boxes.inForm}>
        <AddButton
          title={translate('ME_mybusiness_additionalcost_commonheader_title')}
          onPress={() => writeBill()}
        />
      </View>
    </>
  )
})

/**
 * The packages that the platform's logistics ask for. They are told apart by position alone, which
 * is shown counted from 1.
 */
const Packages = observer(function Packages({
  sums,
  navigation,
}: Pick<SupplyFormProps, 'sums' | 'navigation'>) {
  // Follows the pattern of `writeBill`: an index changes or removes that package, and none adds
  // another.
  const write = (index?: number) =>
    navigation.navigate('PackageItemScreen', {
      PackageItem: index === undefined ? undefined : sums.packages[index],
      // Without an index `putPackage` appends, since its default is the current length.
      submitCallback: (one) => sums.putPackage(one, index),
      deleteCallback: index === undefined ? undefined : () => sums.removePackage(index),
    })
  // 'packages' is the place of the fault that `SupplyOffer` reports when the platform is to
  // deliver and nothing has been packed.
  return (
    <Spot at="packages">
      <View style={[boxes.list, boxes.inForm]}>
        <Step text={SECOND_STEP} />
        {sums.packages.map((one, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two packages may look the same
          <View key={index} style={boxes.box}>
            <Text style={boxes.name}>{`${translate('lang_Package')} #${index + 1}`}</Text>
            <DetailRows rows={convertDeliveryPackageDataToDisplay(one)} />
            <TextButton
              color={AppColors.baseColor}
              buttonText={translate('BUTTON_MODIFY')}
              onPress={() => write(index)}
            />
          </View>
        ))}
        <AddButton title={translate('lang_Add_Package')} onPress={() => write()} />
      </View>
    </Spot>
  )
})

/** Whoever brings it: the seller for a fee, or the platform's logistics, which have to know the packages. */
export const SupplyDeliveryForm = observer(function SupplyDeliveryForm({
  sums,
  store,
  group,
  fields,
  navigation,
}: SupplyFormProps) {
  // As long as nothing is chosen in the form, `sums` answers with the method the server gave or,
  // failing that, with the seller's own delivery.
  const isOwn = sums.logisticsMethod === ShipSupplyDeliveryMethod.self
  // `net` covers products, discount and other costs. Fee and tax come on top of it in the grand
  // total.
  const { grandTotal, taxCharge, totalWithoutTaxAndDelivery: net } = sums.total
  // Splits the fields so that none is drawn twice: `always` keeps those that belong to neither way
  // of delivery, and `pickup` those for the platform's logistics.
  const [always, pickup] = useMemo(() => {
    const forPickup = fieldsIn(group.deliveryHrbInfoArr)
    // Fields are compared by key, because the same field may come as different objects from
    // `fields`, the group and `sums`.
    const others = [...forPickup, ...sums.feeFields].map(keyOf)
    return [fields.filter((field) => !others.includes(keyOf(field))), forPickup]
  }, [group, fields, sums.feeFields])
  // The key on the second set of fields makes React mount them anew when the method changes,
  // instead of reusing those of the other one. The fee has a row only when the seller delivers,
  // just as the total counts it only then, and tax has one only when it is not zero.
  return (
    <>
      <FormFields fields={always} store={store} navi={navigation} />
      <View style={[boxes.inForm, boxes.belowFields]}>
        <Step text={firstStep(!isOwn)} />
      </View>
      <FormFields
        key={sums.logisticsMethod}
        fields={isOwn ? sums.feeFields : pickup}
        store={store}
        navi={navigation}
      />
      {!isOwn && <Packages sums={sums} navigation={navigation} />}
      <View style={boxes.inForm}>
        <InfoRows
          rows={[
            { leftText: translate('lang_Sub_Total'), rightText: money(net) },
            isOwn && {
              leftText: translate('SS_cartdetails_totalfee_deliveryf'),
              rightText: money(sums.deliveryFee),
            },
            taxCharge && { leftText: translate('SS_tax'), rightText: money(taxCharge) },
          ]}
        />
        <Total label={translate('lang_GrandTotal')} amounts={[money(grandTotal)]} />
      </View>
    </>
  )
})
