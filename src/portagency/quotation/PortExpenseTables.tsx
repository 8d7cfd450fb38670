import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AddButton } from '@/components/buttons/AddButton'
import { FormFields } from '@/components/forms/FormWidgets'
import type { DetailGroup } from '@/core/api/rfq'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { AmountTable } from '@/kit/prices/AmountTable'
import { money } from '@/kit/prices/money'
import { boxes, childrenOf, type GroupFormProps, Total } from '@/rfq/trade'
import type { ExpenseGroup, ExpenseItem, PortExpenses } from './PortExpenses'

interface ExpensesProps {
  group: ExpenseGroup
  currency: string
  /** There while the seller writes. */
  sums?: PortExpenses
  children?: ReactNode
}

const Expenses = observer(function Expenses({ group, currency, sums, children }: ExpensesProps) {
  const shown = (amount: string) => (sums ? amount : formatCurrency(amount))
  return (
    <View style={boxes.list}>
      <Text style={boxes.name}>{group.title}</Text>
      <AmountTable<ExpenseItem>
        lines={group.items}
        columns={[
          { title: '', text: ({ title }) => title },
          { title: currency, text: ({ pdaLocal }) => shown(pdaLocal), onType: sums?.typeLocal },
          { title: translate('lang_USD'), text: ({ pdaUsd }) => shown(pdaUsd), onType: sums?.typeUsd },
        ]}
      />
      {children}
    </View>
  )
})

interface PortTotals {
  currency?: string
  usdTotal?: number
  localTotal?: number
}

const PortTotal = ({ usdTotal, localTotal, currency }: PortTotals) => (
  <Total
    label={translate('lang_Total_Amount')}
    amounts={[money(usdTotal), money(localTotal, currency || translate('PA_Local_Currency'))]}
  />
)

export const PortExpenseTables = ({ group }: { group: DetailGroup }) => {
  const totals = group as PortTotals
  return (
    <View style={boxes.list}>
      {childrenOf<ExpenseGroup>(group).map((expenses) => (
        <Expenses
          key={expenses.name}
          group={expenses}
          currency={totals.currency || translate('PA_Local_Currency')}
        />
      ))}
      <PortTotal {...totals} />
    </View>
  )
}

export const PortExpenseForm = observer(function PortExpenseForm({
  sums,
  store,
  navigation,
}: GroupFormProps & { sums: PortExpenses }) {
  const currency = sums.currency || translate('PA_Local_Currency')
  const add = (group: ExpenseGroup) =>
    navigation.navigate('AdditionalCostScreen', {
      submitCallback: ({ label, value }) => sums.add(group, label, value),
    })
  return (
    <>
      <FormFields fields={sums.fields} store={store} navi={navigation} />
      <Spot at="expense">
        <View style={[boxes.list, boxes.inForm, boxes.belowFields]}>
          {sums.groups.map((group) => (
            <Expenses key={group.name} group={group} currency={currency} sums={sums}>
              <AddButton title={translate('PA_add_item')} onPress={() => add(group)} />
            </Expenses>
          ))}
          <PortTotal {...sums.total} currency={sums.currency} />
        </View>
      </Spot>
    </>
  )
})
