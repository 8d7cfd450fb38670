import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import type { TextInput } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { type AmountColumn, AmountRow, AmountTable } from '@/kit/prices/AmountTable'
import type { GradeLine } from '../records'
import { quantityText, subtotalOf } from './amounts'

interface TypedGradesProps {
  title?: string
  lines: readonly GradeLine[]
  /** How much of each; without it, the most that was asked for. */
  quantityOf?(line: GradeLine): string
  /** What the supplier types of each grade. */
  column: AmountColumn<GradeLine>
  extraCost: string
  onExtraCostChange(extraCost: string): void
}

/** The grades with a number to type for each, one after the other, and what that comes to. */
export const TypedGrades = observer(function TypedGrades({
  title,
  lines,
  quantityOf = ({ maxQty }) => quantityText(maxQty),
  column,
  extraCost,
  onExtraCostChange,
}: TypedGradesProps) {
  const last = useRef<TextInput>(null)
  return (
    <Spot at="grades">
      <Section title={title} padded>
        <AmountTable
          columns={[
            { title: translate('BU_quoting_details_grad'), text: ({ grade }) => grade },
            { title: translate('BU_Order_MT'), text: quantityOf },
            column,
            { title: translate('BU_Sub_Total'), text: (line) => formatCurrency(subtotalOf(line)) },
          ]}
          lines={lines}
          onLast={() => last.current?.focus()}
        >
          <AmountRow
            ref={last}
            title={`${translate('BU_extra_cost')} (${translate('lang_USD')})`}
            value={extraCost}
            onChangeText={onExtraCostChange}
            placeholder="0.00"
            returnKeyType="done"
          />
        </AmountTable>
      </Section>
    </Spot>
  )
})
