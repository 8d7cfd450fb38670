/*
 * Draws the two forms of a ship supply quotation: one for products and additional costs, one for
 * delivery with the final sums. Both work on store.supply, which holds the products, bills and
 * packages and also gives the totals. Products, bills and packages are written on screens of their
 * own, which hand the result back through a submitCallback. The components are observers, so they
 * draw again when observable state that they have read changes.
 */
import { observer } from 'mobx-react-lite'
import { Text, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { TextButton } from '@/components/buttons/TextButton'
import { FormFields } from '@/components/forms/FormWidgets'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { ShipSupplyDeliveryMethod } from '@/core/api/rfqCodes'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import type { OfferedLine } from '../edit/SupplyOffer'
import { convertDeliveryPackageDataToDisplay } from '../lines/packageRows'
import { boxes } from './boxes'
import type { GroupFormProps } from './ComparedLines'
import { Total } from './Total'

/**
 * One product with its price fields and its total. The texts come from offered.line and the inputs
 * from offered.fields, while the inputs work on the same form store as the rest of the form.
 */
const Product = observer(function Product({
  offered,
  store,
  navigation,
}: Omit<GroupFormProps, 'fields'> & { offered: OfferedLine }) {
  const { supply } = store
  // Products that came in through addProduct carry isAdded, and the delete button is shown only
  // for a line with that mark.
  const { productName, quantity, uom, remarks, isAdded } = offered.line
  // Without remarks the second entry is undefined, and the filter below takes it out before
  // DetailRows gets the list.
  const rows = [
    { title: translate('lang_quantity'), content: `${quantity} ${uom}` },
    remarks ? { title: translate('lang_remarks'), content: remarks } : undefined,
  ]
  return (
    <View style={boxes.box}>
      <Text style={boxes.name}>{productName}</Text>
      <DetailRows rows={rows.filter((row) => row !== undefined)} />
      <View style={boxes.fields}>
        <FormFields fields={offered.fields} store={store} navi={navigation} />
      </View>
      <Total
        label={translate('lang_Quotation_Edit_TotalPrice_label')}
        amounts={[money(supply.totalOf(offered))]}
      />
      {isAdded && (
        <TextButton
          color={AppColors.baseColor}
          buttonText={translate('lang_delete')}
          onPress={() => supply.removeProduct(offered)}
        />
      )}
    </View>
  )
})

/** The products with their prices, and what else changes the sum. */
export const SupplyForm = observer(function SupplyForm({ store, fields, navigation }: GroupFormProps) {
  // Each product is keyed by its unitPrice in the list below, so that has to differ between
  // products and stay the same while a product is on screen.
  const { supply } = store
  const addProduct = () =>
    navigation.navigate('ProductItemScreen', {
      // isAdded stands after the spread, so it wins over whatever the line from the screen says.
      submitCallback: (line) => supply.addShipSupplyProduct({ ...line, isAdded: true }),
    })
  // Without an index a new bill is written, and the screen gets neither a PackageItem nor a
  // deleteCallback. The tests compare with undefined because 0 is a valid index: a plain truth
  // test would take the first bill for a new one. The buttons call this through arrow functions,
  // so nothing that onPress passes can end up as the index.
  const writeBill = (index?: number) =>
    navigation.navigate('AdditionalCostScreen', {
      PackageItem: index === undefined ? undefined : supply.additionalBills[index],
      // The index is the one from the moment the screen was opened, so it fits only as long as the
      // order of the bills stays the same until then.
      submitCallback: (bill) => supply.putBill(bill, index),
      deleteCallback: index === undefined ? undefined : () => supply.removeBill(index),
    })
  return (
    <>
      <Spot at="productList">
        <View style={[boxes.list, boxes.inForm]}>
          {supply.products.map((offered) => (
            <Product key={offered.unitPrice} offered={offered} store={store} navigation={navigation} />
          ))}
          <AddButton title={translate('ME_mybusiness_shipsupply_commonheader_title')} onPress={addProduct} />
        </View>
      </Spot>
      <FormFields fields={fields} store={store} navi={navigation} />
      {supply.additionalBills.map(({ label, value }, index) => (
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
 * The packages, each with a button to change it. They are counted from 1 for the reader, so index
 * 0 is headed "#1".
 */
const Packages = observer(function Packages({ store, navigation }: Omit<GroupFormProps, 'fields'>) {
  const { supply } = store
  // Works as writeBill does: no index means a new package, without a way to delete it, and index 0
  // is the first existing one.
  const write = (index?: number) =>
    navigation.navigate('PackageItemScreen', {
      PackageItem: index === undefined ? undefined : supply.packages[index],
      submitCallback: (one) => supply.putPackage(one, index),
      deleteCallback: index === undefined ? undefined : () => supply.removePackage(index),
    })
  return (
    <Spot at="packages">
      <View style={[boxes.list, boxes.inForm]}>
        {supply.packages.map((one, index) => (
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
  store,
  fields,
  navigation,
}: GroupFormProps) {
  const { supply } = store
  // Decides three things below: whether the remaining fields or the packages are shown, and
  // whether the sums have a row for the delivery fee.
  const isOwn = supply.logisticsMethod === ShipSupplyDeliveryMethod.self
  // Read as a property, without a call. net is the sum before tax and delivery, and grandTotal is
  // shown as it comes, with no adding up here.
  const { grandTotal, taxCharge, totalWithoutTaxAndDelivery: net } = supply.calculateShipSupplyGrandTotal
  // The first field stays under either method, while those after it show only when the seller
  // delivers, so the order of fields matters. Among the sums, a falsy value takes the place of a
  // row that does not apply: false for the fee when delivery is not the seller's own, 0 for a tax
  // of 0.
  return (
    <>
      <FormFields fields={fields.slice(0, 1)} store={store} navi={navigation} />
      {isOwn ? (
        <FormFields fields={fields.slice(1)} store={store} navi={navigation} />
      ) : (
        <Packages store={store} navigation={navigation} />
      )}
      <View style={boxes.inForm}>
        <InfoRows
          rows={[
            { leftText: translate('lang_Sub_Total'), rightText: money(net) },
            isOwn && {
              leftText: translate('SS_cartdetails_totalfee_deliveryf'),
              rightText: money(supply.getSelfDeliveryFee),
            },
            taxCharge && { leftText: translate('SS_tax'), rightText: money(taxCharge) },
          ]}
        />
        <Total label={translate('lang_GrandTotal')} amounts={[money(grandTotal)]} />
      </View>
    </>
  )
})
