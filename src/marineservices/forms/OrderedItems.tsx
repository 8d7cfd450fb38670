import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { inARow } from '@/i18n/inARow'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import { FoldLink } from '@/kit/record/FoldLink'
import { InfoRows } from '@/kit/record/InfoRows'
import { useFold } from '@/kit/record/useFold'
import { isNewOrder } from '../orders/kinds'
import { OrderedServices } from '../orders/page/OrderedServices'
import { OrderFiles } from '../orders/page/OrderFiles'
import type { OrderProps } from '../orders/page/parts'
import type { ItemField, ServiceItem } from '../orders/records'
import { surveyCategories } from './choices'

function textOf({ fieldType, fieldInputValue }: ItemField, { multiSelects = [] }: ServiceItem) {
  if (fieldType === 'checkbox') return translate(fieldInputValue ? 'lang_Yes' : 'lang_No')
  if (fieldType !== 'multiSelect') return fieldInputValue?.toString()
  return inARow(multiSelects.flatMap(({ name, select }) => (select ? name : [])))
}

const OrderedItem = observer(function OrderedItem({
  item,
  currency,
}: {
  item: ServiceItem
  currency?: string
}) {
  const { serviceName, price, fields = [] } = item
  const files = fields.flatMap((field) => field.files ?? [])
  return (
    <View style={styles.item}>
      <View style={styles.head}>
        <Text style={styles.name}>{serviceName}</Text>
        {price ? <Text style={styles.price}>{money(price, currency)}</Text> : null}
      </View>
      <InfoRows
        rows={fields
          .filter(({ fieldType }) => fieldType !== 'file')
          .map((field) => ({
            leftText: field.isKey ? translate(field.fieldName) : field.fieldName,
            rightText: textOf(field, item),
          }))}
      />
      <OrderFiles files={files} />
    </View>
  )
})

/** A service that consists of items, as they were asked for, with what each costs once that is known. */
export const OrderedItems = observer(function OrderedItems({ order }: OrderProps) {
  const { serviceInfos, paymentInfo } = order.details
  const [{ items = [], surveyCategory } = {}] = serviceInfos
  const { shown, ...fold } = useFold(items, 2)
  return (
    <>
      <OrderedServices order={order} />
      {(items.length > 0 || surveyCategory) && (
        <Section title={translate('MS_service_item')} padded>
          {surveyCategory ? (
            <InfoRows
              rows={[
                {
                  leftText: translate('MS_cateogory'),
                  rightText: isNewOrder(order.type)
                    ? surveyCategories.nameOf(surveyCategory)
                    : translate(surveyCategory),
                },
              ]}
            />
          ) : null}
          {shown.map((item, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: an item may be there twice
            <OrderedItem key={place} item={item} currency={paymentInfo?.currency} />
          ))}
          <FoldLink {...fold} />
        </Section>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  item: {
    paddingVertical: AppDimens.space_min,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
  },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: AppDimens.space_min },
  name: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  price: { ...textNormalBlack, color: AppColors.red },
})
