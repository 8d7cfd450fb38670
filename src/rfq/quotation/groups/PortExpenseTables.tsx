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
import { childrenOf } from '../../details/groups'
import type { ExpenseGroup, ExpenseItem, PortExpenses } from '../edit/PortExpenses'
import { boxes } from './boxes'
import type { GroupFormProps } from './ComparedLines'
import { Total } from './Total'

interface ExpensesProps {
  group: ExpenseGroup
  currency: string
  /** There while the seller writes. */
  port?: PortExpenses
  children?: ReactNode
}

const Expenses = observer(function Expenses({ group, currency, port, children }: ExpensesProps) {
  const shown = (amount: string) => (port ? amount : formatCurrency(amount))
  return (
    <View style={boxes.list}>
      <Text style={boxes.name}>{group.title}</Text>
      <AmountTable<ExpenseItem>
        lines={group.items}
        columns={[
          { title: '', text: ({ title }) => title },
          { title: currency, text: ({ pdaLocal }) => shown(pdaLocal), onType: port?.typeLocal },
          { title: translate('lang_USD'), text: ({ pdaUsd }) => shown(pdaUsd), onType: port?.typeUsd },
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

export const PortExpenseForm = observer(function PortExpenseForm({ store, navigation }: GroupFormProps) {
  const { port } = store
  const currency = port.getCurrencyPortAgency || translate('PA_Local_Currency')
  const add = (group: ExpenseGroup) =>
    navigation.navigate('AdditionalCostScreen', {
      submitCallback: ({ label, value }) => port.add(group, label, value),
    })
  return (
    <>
      <FormFields fields={port.fields} store={store} navi={navigation} />
      <Spot at="expense">
        <View style={[boxes.list, boxes.inForm, boxes.belowFields]}>
          {port.groups.map((group) => (
            <Expenses key={group.name} group={group} currency={currency} port={port}>
              <AddButton title={translate('PA_add_item')} onPress={() => add(group)} />
            </Expenses>
          ))}
          <PortTotal {...port.calculatePortAgencyAmount} currency={port.getCurrencyPortAgency} />
        </View>
      </Spot>
    </>
  )
})
