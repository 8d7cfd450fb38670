/*
 * Draws the costs of a crew as a table with a total below, either from figures already stored in
 * the group or from a live CrewCosts. Whether sums is passed decides between the two, for the
 * lines and the total alike. CrewingCostForm passes it and puts the form fields above the table.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { FormFields } from '@/components/forms/FormWidgets'
import { translate } from '@/i18n/translate'
import { AmountTable } from '@/kit/prices/AmountTable'
import { money } from '@/kit/prices/money'
import { boxes, type CostLine, type DetailGroup, type GroupFormProps, Total } from '@/rfq/trade'
import type { Cost, CrewCosts } from './CrewCosts'

interface CrewingCostTableProps {
  group: DetailGroup
  /** There while the seller writes: the sums follow the typing. */
  sums?: CrewCosts
}

/** What a crew costs in a month and in a year, by kind of cost. */
export const CrewingCostTable = observer(function CrewingCostTable({ group, sums }: CrewingCostTableProps) {
  const { costs, totalMonthlyCost = 0, totalYearlyCost = 0 } = group
  // With sums, only the name of the line counts and its stored figures are ignored. Without them
  // the stored figures are shown, with 0 for one that is missing.
  const costOf = ({ name = '', monthlyCost = 0, yearlyCost = 0 }: CostLine): Cost =>
    sums ? sums.sumOf(name) : { monthly: monthlyCost, yearly: yearlyCost }
  // Reading the total within this render makes the observer follow it, so that it is drawn again
  // when the total changes.
  const total = sums?.total ?? { monthly: totalMonthlyCost, yearly: totalYearlyCost }
  // Only a finished quotation without cost lines shows nothing. While one is being written the
  // total stays, even with no lines.
  if (!sums && costs.length === 0) return null
  return (
    <View style={sums && boxes.inForm}>
      <AmountTable
        lines={costs}
        columns={[
          { title: translate('lang_EXPENSE_ITEMS'), text: ({ title = '' }) => title },
          { title: translate('lang_COST_M'), text: (line) => formatCurrency(costOf(line).monthly) },
          { title: translate('lang_COST_Y'), text: (line) => formatCurrency(costOf(line).yearly) },
        ]}
      />
      <Total
        label={translate('lang_Total_Crew_Cost')}
        amounts={[
          `${money(total.monthly)} / ${translate('lang_Monthly')}`,
          `${money(total.yearly)} / ${translate('lang_Yearly')}`,
        ]}
      />
    </View>
  )
})

/** The same while it is written, below whatever else its group asks for. */
export const CrewingCostForm = ({
  group,
  fields,
  store,
  navigation,
  sums,
}: GroupFormProps & { sums: CrewCosts }) => (
  <>
    <FormFields fields={fields} store={store} navi={navigation} />
    <CrewingCostTable group={group} sums={sums} />
  </>
)
