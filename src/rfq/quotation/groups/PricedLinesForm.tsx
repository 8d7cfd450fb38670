import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { View } from 'react-native'
import { FormFields } from '@/components/forms/FormWidgets'
import { keyOf } from '@/components/forms/Widget'
import { QuotationHeader } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { DetailEntry } from '../../details/readDetails'
import type { GroupFormProps } from '../../trade/Trade'
import { writing } from '../../trade/writing'
import { PricedLines } from '../edit/PricedLines'
import { boxes } from './boxes'
import { ComparedLines } from './ComparedLines'
import { fieldsIn } from './records'
import { Total } from './Total'

type PriceProps = Pick<GroupFormProps, 'store' | 'navigation'> & { entry: DetailEntry; sums: PricedLines }

const Price = observer(function Price({ entry: { offer }, sums, store, navigation }: PriceProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: they follow the lines
  const fields = useMemo(() => sums.withQuantities(fieldsIn(offer)), [offer, sums.lines])
  return (
    <View style={boxes.fields}>
      <FormFields fields={fields} store={store} navi={navigation} />
    </View>
  )
})

/** One price for each line. */
const PricedLinesForm = observer(function PricedLinesForm({
  group,
  fields,
  store,
  navigation,
  sums,
}: GroupFormProps & { sums: PricedLines }) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: they follow the lines
  const others = useMemo(() => {
    const prices = group.entries.flatMap(({ offer }) => fieldsIn(offer)).map(keyOf)
    return sums.withQuantities(fields.filter((field) => !prices.includes(keyOf(field))))
  }, [group, fields, sums.lines])
  return (
    <>
      <FormFields fields={others} store={store} navi={navigation} />
      <View style={[boxes.list, boxes.inForm]}>
        <ComparedLines
          lines={group.entries}
          renderOffer={(entry) => <Price entry={entry} sums={sums} store={store} navigation={navigation} />}
        />
        <Total label={translate('lang_Total_Amount')} amounts={[money(sums.total)]} />
      </View>
    </>
  )
})

/** How most lines quote. `areGoods`: they have a quantity, and come with papers. */
export const pricedLines = ({ areGoods = false } = {}) =>
  writing((form) => new PricedLines(form, areGoods), {
    [QuotationHeader.Quotation_Details]: PricedLinesForm,
  })
