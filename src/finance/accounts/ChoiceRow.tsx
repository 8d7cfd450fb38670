import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openChoice } from '@/components/overlay/openChoice'
import { translate } from '@/i18n/translate'

interface ChoiceRowProps {
  label: string
  title?: string
  value: string
  options?: string[]
  onChoose: (option: string) => unknown
}

/** One of the few texts that the server offers. */
export const ChoiceRow = observer(function ChoiceRow({
  label,
  title = label,
  value,
  options = [],
  onChoose,
}: ChoiceRowProps) {
  const choose = async () => {
    const index = await openChoice({ title, options, selected: options.indexOf(value) })
    const option = index === undefined ? undefined : options[index]
    if (option) onChoose(option)
  }
  return (
    <FieldRow
      label={label}
      required
      frame="line"
      value={value}
      placeholder={translate('payment_common_please_select') + label}
      end="down"
      onPress={() => void choose()}
    />
  )
})
