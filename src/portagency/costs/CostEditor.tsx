import { observer } from 'mobx-react-lite'
import { type RefObject, useRef } from 'react'
import { StyleSheet, Text, type TextInput, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AddButton } from '@/components/buttons/AddButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { TextBox } from '@/components/inputs/TextBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ChoiceChips } from '@/kit/form/ChoiceChips'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { type AmountColumn, AmountRow, AmountTable, AmountTotals } from '@/kit/prices/AmountTable'
import { type Cost, type CostGroup, type CostSheet, isEstimated } from './CostSheet'
import { noteOf } from './lines'

/** In which currency the account is, and what a dollar is worth there. */
const CurrencyAndRate = observer(function CurrencyAndRate({ sheet }: { sheet: CostSheet }) {
  const { localCurrency, currency, typedRate, isInDollars } = sheet
  const noteChange = useEntered()
  if (localCurrency === 'USD') return null
  const choose = (chosen: string) => {
    noteChange()
    sheet.setCurrency(chosen)
  }
  return (
    <Spot at="rate">
      <Section>
        <ChoiceChips
          title={translate('lang_Currency')}
          chips={[localCurrency, 'USD'].map((id) => ({ id, name: id, isChosen: id === currency }))}
          onPress={choose}
        />
        {isInDollars ? (
          <View style={styles.end} />
        ) : (
          <View style={styles.rate}>
            <AmountRow
              title={`${translate('lang_Exchange_Rate')} (${localCurrency}/USD)`}
              decimals={6}
              value={typedRate}
              onChangeText={sheet.setRate}
            />
          </View>
        )}
      </Section>
    </Spot>
  )
})

const Subtotal = observer(function Subtotal({ sheet, group }: { sheet: CostSheet; group: CostGroup }) {
  const { local, dollars } = sheet.totalOf(sheet.linesFor(group))
  const amounts = sheet.isInDollars ? [dollars] : [local, dollars]
  return (
    <AmountTotals texts={[translate('lang_Sub_Total'), ...amounts.map((amount) => formatCurrency(amount))]} />
  )
})

/** How much a line differs from its estimate, and why. */
const Difference = observer(function Difference({ sheet, cost }: { sheet: CostSheet; cost: Cost }) {
  const variance = sheet.varianceOf(cost)
  const label = translate('PA_why_it_differs')
  return (
    <View style={styles.difference}>
      <TextBox
        accessibilityLabel={`${cost.name}, ${label}`}
        placeholder={label}
        maxLength={200}
        value={cost.reason}
        onChangeText={(reason) => sheet.setReason(cost, reason)}
        style={styles.reason}
      />
      <Text style={styles.variance}>{`${variance > 0 ? '+' : ''}${formatCurrency(variance)}`}</Text>
    </View>
  )
})

interface GroupCostsProps {
  sheet: CostSheet
  group: CostGroup
  first: RefObject<TextInput | null>
  onLast?(): void
}

const GroupCosts = observer(function GroupCosts({ sheet, group, ...focus }: GroupCostsProps) {
  const { isFinal, isInDollars, currency } = sheet
  const { purpose, title, costs } = group
  const noteChange = useEntered()
  const add = () => {
    noteChange()
    sheet.add(group)
  }
  const note = (cost: Cost) => {
    if (!cost.line) return ''
    const estimate =
      isFinal &&
      isEstimated(cost) &&
      translate('PA_estimated_at').replace('{}', formatCurrency(sheet.estimateOf(cost.line)))
    return [noteOf(cost.line), estimate].filter(Boolean).join('\n')
  }
  const columns: AmountColumn<Cost>[] = [
    {
      title: translate(purpose === 'HUSBANDRY' ? 'PA_Expenses' : 'PA_Port_expenses'),
      text: ({ name }) => name,
      note,
      naming: (cost) => (sheet.canName(cost) ? (name) => sheet.setName(cost, name) : undefined),
    },
    ...(isInDollars ? [] : [{ title: currency, text: sheet.localOf, onType: sheet.typeLocal }]),
    { title: 'USD', text: sheet.dollarsOf, onType: sheet.typeDollars },
  ]
  const hasDifference = (cost: Cost) =>
    isFinal && Boolean(cost.reason || ((cost.isTyped || cost.isChanged) && sheet.varianceOf(cost)))
  return (
    <Spot at={purpose}>
      <Section title={translate(title)} padded>
        {purpose === 'BUNKERING_OPERATIONS' && <Bunkerers sheet={sheet} />}
        <AmountTable
          {...focus}
          lines={costs}
          columns={columns}
          below={(cost) => hasDifference(cost) && <Difference sheet={sheet} cost={cost} />}
        >
          <Subtotal sheet={sheet} group={group} />
        </AmountTable>
        <AddButton title={translate('PA_add_item')} onPress={add} />
      </Section>
    </Spot>
  )
})

const Bunkerers = observer(function Bunkerers({ sheet }: { sheet: CostSheet }) {
  const rows = [
    { label: 'PA_bunker_supplier', value: sheet.bunkerSupplier, onChangeText: sheet.setBunkerSupplier },
    { label: 'PA_bunker_surveyor', value: sheet.bunkerSurveyor, onChangeText: sheet.setBunkerSurveyor },
  ]
  return rows.map(({ label, ...input }) => (
    <FieldRow
      key={label}
      layout="beside"
      label={translate(label)}
      placeholder={translate('HM_tool_valuator_form_enter')}
      input={input}
      valueStyle={styles.right}
      style={styles.bunkerer}
    />
  ))
})

/** The costs of a port call to type, purpose by purpose. The return key goes on to the next amount, also over their borders. */
export const CostEditor = observer(function CostEditor({ sheet }: { sheet: CostSheet }) {
  const firsts = [useRef<TextInput>(null), useRef<TextInput>(null), useRef<TextInput>(null)] as const
  return (
    <>
      <CurrencyAndRate sheet={sheet} />
      {sheet.groups.map((group, place) => {
        const next = firsts[place + 1]
        return (
          <GroupCosts
            key={group.purpose}
            sheet={sheet}
            group={group}
            first={firsts[place] ?? firsts[0]}
            onLast={place + 1 < sheet.groups.length ? () => next?.current?.focus() : undefined}
          />
        )
      })}
    </>
  )
})

const styles = StyleSheet.create({
  right: { textAlign: 'right' },
  end: { height: AppDimens.margin },
  rate: { paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
  bunkerer: { paddingHorizontal: 0 },
  difference: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  reason: {
    ...textSmallBlack,
    flex: 1,
    minHeight: 36,
    paddingHorizontal: AppDimens.space_6,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  variance: { ...textSmallBlack, color: AppColors.red },
})
