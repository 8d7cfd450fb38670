import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { FormFields } from '@/components/forms/FormWidgets'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import type { QuotationEditStore } from '../edit/QuotationEditStore'
import { boxes } from './boxes'
import type { ComparedLine } from './records'
import { Total } from './Total'

/** What is asked, with what is offered for it below. */
const Line = ({ line, children }: { line: ComparedLine; children: ReactNode }) => (
  <View style={boxes.box}>
    {line.productName ? <Text style={boxes.name}>{line.productName}</Text> : null}
    <DetailRows rows={line.RFQInfo} />
    {children}
  </View>
)

export const ComparedLines = ({ lines }: { lines: readonly ComparedLine[] }) => (
  <View style={boxes.list}>
    {lines.map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: lines never change places
      <Line key={index} line={line}>
        <DetailRows rows={[{ ...line.quotationInfo, oneColumn: true }]} />
      </Line>
    ))}
  </View>
)

export interface GroupFormProps {
  store: QuotationEditStore
  fields: readonly FieldConfig[]
  navigation: ScreenNavigation
}

/** One price for each line. */
export const PricedLinesForm = observer(function PricedLinesForm({
  store,
  fields,
  lines,
  navigation,
}: GroupFormProps & { lines: readonly ComparedLine[] }) {
  return (
    <View style={[boxes.list, boxes.inForm]}>
      {lines.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines never change places
        <Line key={index} line={line}>
          <View style={boxes.fields}>
            <FormFields fields={fields.slice(index, index + 1)} store={store} navi={navigation} />
          </View>
        </Line>
      ))}
      <Total
        label={translate('lang_Total_Amount')}
        amounts={[money(store.prices.calculateBunkeirngAmount)]}
      />
    </View>
  )
})
