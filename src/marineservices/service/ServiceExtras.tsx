import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Divider } from '@/components/display/Divider'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { MAX_NUMBER } from '../prices'
import type { SpecItem } from '../records'
import type { MarineServiceProductSpecStore } from './MarineServiceProductSpecStore'

interface ExtraProps {
  item: SpecItem
  store: MarineServiceProductSpecStore
}

const Extra = observer(function Extra({ item, store }: ExtraProps) {
  const { fieldValue, price, currency } = item
  const text = (
    <View style={styles.texts}>
      <Text style={textNormalBlack}>{fieldValue}</Text>
      {!store.isRfq && <Text style={styles.price}>{money(price, currency)}</Text>}
    </View>
  )
  if (store.isWholesaleMode)
    return (
      <View style={styles.row}>
        {text}
        <QuantityStepper
          value={store.piecesOf(item)}
          min={0}
          max={MAX_NUMBER}
          isFastChangeText
          onValueChange={(typed, error) => !error && store.onWholesaleQtyChange(item, Number(typed))}
        />
      </View>
    )
  return (
    <CheckBox
      atEnd
      accessibilityLabel={fieldValue}
      checked={store.piecesOf(item) > 0}
      style={styles.row}
      onPress={() => store.onAdditionalItemClick(item)}
    >
      {text}
    </CheckBox>
  )
})

/** What else can be had with a service: ticked, or by the piece. */
export const ServiceExtras = observer(function ServiceExtras({
  store,
}: {
  store: MarineServiceProductSpecStore
}) {
  const { additionalServices } = store
  if (!additionalServices.length) return null
  return (
    <View style={styles.extras}>
      <Text style={styles.title}>{translate('MS_Additional_Services')}</Text>
      {additionalServices.map(({ id, serviceType, fields }) => (
        <View key={id}>
          <Text style={styles.category}>{serviceType}</Text>
          {fields.map((item) => (
            <View key={item.id}>
              <Divider height={AppDimens.line} />
              <Extra item={item} store={store} />
            </View>
          ))}
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  extras: { paddingHorizontal: AppDimens.margin, paddingTop: AppDimens.margin },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  category: { ...textSmallGrey, paddingVertical: AppDimens.space_6 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
    minHeight: 52,
    paddingVertical: AppDimens.space_6,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  price: { ...textSmallGrey, color: AppColors.red },
})
