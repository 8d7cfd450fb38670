import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { translate } from '@/i18n/translate'
import { ChoiceChips } from '@/kit/form/ChoiceChips'
import { money } from '@/kit/prices/money'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { MOST } from '../common/mostPieces'
import type { PriceRow, Product } from '../records'
import { DeliveryPortRow } from './DeliveryPortRow'
import { ProductPrice } from './ProductPrice'
import type { ShipSupplyProductSpecStore } from './ShipSupplyProductSpecStore'

interface ProductSpecPopViewProps {
  product: Product
  store: ShipSupplyProductSpecStore
  /** What the button does, */
  action: string
  /** and what without a price. */
  askAction: string
  onConfirm(row: PriceRow): void
}

/** What can be chosen of a product, what it then costs at the delivery port, and how many. */
export const ProductSpecPopView = observer(function ProductSpecPopView({
  product,
  store,
  action,
  askAction,
  onConfirm,
}: ProductSpecPopViewProps) {
  const { showSelectPriceObj: row, missing, groups, qty } = store
  const total = row && store.totalOf(row)
  const title = row && store.needsQuotation(row) ? askAction : action
  return (
    <>
      <View style={styles.head}>
        <PlaceholderImage
          source={{ uri: row?.imageList?.[0] ?? product.imageList[0]?.url }}
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={textNormalBlack}>
            {product.title}
          </Text>
          {row ? (
            <ProductPrice store={store} row={row} />
          ) : (
            <Text style={styles.hint}>
              {missing
                ? `${translate('lang_please_select')}${missing.title}`
                : translate('SS_choice_not_available')}
            </Text>
          )}
        </View>
      </View>
      <ScrollView style={styles.choices} keyboardShouldPersistTaps="handled">
        <DeliveryPortRow store={store} categoryId={product.categoryBreadcrumb?.at(-1)?.id} />
        {groups.map((group) => (
          <ChoiceChips
            key={group.id}
            title={group.title}
            chips={group.items}
            onPress={(id) => store.onSpecItemClick(group.id, id)}
          />
        ))}
        <View style={styles.quantity}>
          <Text style={styles.title}>{translate('lang_quantity')}</Text>
          <QuantityStepper
            value={qty}
            max={MOST}
            isFastChangeText
            onValueChange={(text, error) => !error && store.setQty(Number(text))}
          />
        </View>
      </ScrollView>
      <ActionBar
        style={styles.foot}
        actions={[{ title, disabled: !row, onPress: () => row && onConfirm(row) }]}
      >
        {row && total !== undefined && (
          <Text style={styles.total}>
            {translate('lang_Sub_Total')}
            {'\n'}
            <Text style={styles.amount}>{money(total, row.costCurrency)}</Text>
          </Text>
        )}
      </ActionBar>
    </>
  )
})

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    paddingHorizontal: AppDimens.margin,
    paddingBottom: AppDimens.space_small,
  },
  picture: { width: 84, height: 84, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  texts: { flex: 1, justifyContent: 'center', gap: AppDimens.space_4 },
  hint: { ...textNormalBlack, color: AppColors.noteColor },
  choices: { flexGrow: 0, flexShrink: 1 },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  quantity: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space,
  },
  foot: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: AppColors.line, borderRadius: 0 },
  total: textSmallGrey,
  amount: { ...cardTitle, color: AppColors.red },
})
