import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { FormFields } from '@/components/forms/FormWidgets'
import { QuotationHeader } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { childrenOf } from '../../details/groups'
import type { GroupFormProps } from '../../trade/Trade'
import { writing } from '../../trade/writing'
import { PricedLines } from '../edit/PricedLines'
import { boxes } from './boxes'
import { ComparedLines } from './ComparedLines'
import type { ComparedLine } from './records'
import { Total } from './Total'

/** One price for each line. */
const PricedLinesForm = observer(function PricedLinesForm({
  group,
  fields,
  store,
  navigation,
  sums,
}: GroupFormProps & { sums: PricedLines }) {
  const lines = childrenOf<ComparedLine>(group)
  if (!lines[0]?.quotationInfo) return <FormFields fields={fields} store={store} navi={navigation} />
  return (
    <View style={[boxes.list, boxes.inForm]}>
      <ComparedLines
        lines={lines}
        renderOffer={(_, index) => (
          <View style={boxes.fields}>
            <FormFields fields={fields.slice(index, index + 1)} store={store} navi={navigation} />
          </View>
        )}
      />
      <Total label={translate('lang_Total_Amount')} amounts={[money(sums.total)]} />
    </View>
  )
})

/** How most lines quote. `needsFiles`: the goods come with papers. */
export const pricedLines = ({ needsFiles = false } = {}) =>
  writing((form) => new PricedLines(form, needsFiles), {
    [QuotationHeader.Quotation_Details]: PricedLinesForm,
  })
