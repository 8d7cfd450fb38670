import { observer } from 'mobx-react-lite'
import { type ReactNode, useMemo } from 'react'
import { Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency, isNoNumber } from '@/common/numbers'
import { Parse2TitleStr } from '@/common/texts'
import { AddButton } from '@/components/buttons/AddButton'
import { FormFields } from '@/components/forms/FormWidgets'
import { portExpenses } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { AmountTable } from '@/kit/prices/AmountTable'
import { type Amount, money } from '@/kit/prices/money'
import { boxes, type DetailGroup, type GroupFormProps, Total } from '@/rfq/trade'
import type { ExpenseGroup, ExpenseItem, PortExpenses } from './PortExpenses'

const TITLES: Record<string, string | undefined> = {
  [portExpenses.port]: 'PA_Port_expenses',
  [portExpenses.agency]: 'PA_Agency_fee',
  [portExpenses.husbandry]: 'PA_Husbandry',
  [portExpenses.discount]: 'SS_discount',
}

/** A kind of expense that only the server knows is called by its code. */
const titleOf = (name: string) => (TITLES[name] ? translate(TITLES[name]) : Parse2TitleStr(name))

interface ExpensesProps {
  group: ExpenseGroup
  currency?: string
  /** There while the seller writes. */
  sums?: PortExpenses
  children?: ReactNode
}

const Expenses = observer(function Expenses({ group, currency, sums, children }: ExpensesProps) {
  const shown = (amount: string) => (sums ? amount : formatCurrency(amount))
  const local = currency || translate('PA_Local_Currency')
  return (
    <View style={boxes.list}>
      <Text style={boxes.name}>{titleOf(group.name)}</Text>
      {group.items.length > 0 && (
        <AmountTable<ExpenseItem>
          lines={group.items}
          columns={[
            { title: '', text: ({ title }) => title },
            { title: local, text: ({ pdaLocal }) => shown(pdaLocal), onType: sums?.typeLocal },
            { title: translate('lang_USD'), text: ({ pdaUsd }) => shown(pdaUsd), onType: sums?.typeUsd },
          ]}
        />
      )}
      {children}
    </View>
  )
})

const totalText = (total: Amount, currency?: string) =>
  isNoNumber(total) ? EMPTY_PLACEHOLDER : money(total, currency)

const PortTotal = ({
  usdTotal,
  localTotal,
  currency,
}: Pick<DetailGroup, 'usdTotal' | 'localTotal' | 'currency'>) => (
  <Total
    label={translate('lang_Total_Amount')}
    amounts={[totalText(usdTotal), totalText(localTotal, currency || translate('PA_Local_Currency'))]}
  />
)

/** What a quotation says of its expenses besides a row for each. */
export const PortExpenseTables = observer(function PortExpenseTables({ group }: { group: DetailGroup }) {
  const { expenses = {}, currency, usdTotal } = group
  return (
    <>
      {Object.entries(expenses).map(([name, items]) => (
        <Expenses key={name} group={{ name, items }} currency={currency} />
      ))}
      {usdTotal !== undefined && <PortTotal {...group} />}
    </>
  )
})

export const PortExpenseForm = observer(function PortExpenseForm({
  fields,
  sums,
  store,
  navigation,
}: GroupFormProps & { sums: PortExpenses }) {
  const { fields: own, isOther } = sums
  const asked = useMemo(() => [...own, ...fields.filter(isOther)], [own, fields, isOther])
  const add = (group: ExpenseGroup) =>
    navigation.navigate('AdditionalCostScreen', {
      submitCallback: ({ label, value }) => sums.add(group, label, value),
    })
  return (
    <>
      <FormFields fields={asked} store={store} navi={navigation} />
      <Spot at="expense">
        <View style={[boxes.list, boxes.inForm, boxes.belowFields]}>
          {sums.groups.map((group) => (
            <Expenses key={group.name} group={group} currency={sums.currency} sums={sums}>
              <AddButton title={translate('PA_add_item')} onPress={() => add(group)} />
            </Expenses>
          ))}
          <PortTotal {...sums.total} currency={sums.currency} />
        </View>
      </Spot>
    </>
  )
})
