import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { ChoiceChips } from '@/kit/form/ChoiceChips'
import { OptionRow } from '@/kit/form/rows'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { MAX_NUMBER } from '../prices'
import type { SpecCategory } from '../records'
import type { MarineServiceProductSpecStore } from './MarineServiceProductSpecStore'
import { ServiceExtras } from './ServiceExtras'

interface ProductSpecSectionProps {
  store: MarineServiceProductSpecStore
  /** Long lists stay closed, where the service says so. */
  mayDrop?: boolean
}

/** All that there is to choose about a service, and how many of it. */
export const ProductSpecSection = observer(function ProductSpecSection({
  store,
  mayDrop,
}: ProductSpecSectionProps) {
  const chipsOf = (category: SpecCategory) =>
    category.fields.map((item) => ({
      id: item.id,
      name: item.fieldValue,
      isChosen: item === store.chosenIn(category),
    }))
  return (
    <>
      {store.productSpecArr.map((category) =>
        mayDrop && category.selectType === 'DROP' ? (
          <OptionRow
            key={category.id}
            label={category.serviceType}
            required={category.isMandatory === 1}
            options={category.fields.map(({ id, fieldValue }) => ({ value: id, label: fieldValue }))}
            value={store.chosenIn(category)?.id}
            onOption={(id) => store.onSpecItemClick(category, id)}
          />
        ) : (
          <ChoiceChips
            key={category.id}
            title={category.serviceType}
            required={category.isMandatory === 1}
            chips={chipsOf(category)}
            onPress={(id) => store.onSpecItemClick(category, id)}
          />
        ),
      )}
      <ServiceExtras store={store} />
      {!store.isWholesaleMode && (
        <View style={styles.quantity}>
          <Text style={styles.title}>{translate('lang_quantity')}</Text>
          <QuantityStepper
            value={store.showProductQty}
            max={MAX_NUMBER}
            isFastChangeText
            onValueChange={(typed, error) => !error && store.onQuantityChange(Number(typed))}
          />
        </View>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  quantity: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space,
  },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
