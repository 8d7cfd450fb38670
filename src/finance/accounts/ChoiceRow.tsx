import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openChoice } from '@/components/overlay/openChoice'
import { translate } from '@/i18n/translate'
import { formInFront } from '@/kit/sending/sent'

interface ChoiceRowProps {
  label: string
  title?: string
  placeholder?: string
  value: string
  options?: string[]
  /** A press loads them again, where they have not come. */
  onMissing?: () => Promise<string[] | undefined>
  onChoose: (option: string) => unknown
}

/** One of the few texts that the server offers. */
export const ChoiceRow = observer(function ChoiceRow({
  label,
  title = label,
  placeholder = translate('payment_common_please_select') + label,
  value,
  options,
  onMissing,
  onChoose,
}: ChoiceRowProps) {
  const choose = async () => {
    const page = formInFront()
    const offered = options ?? (await onMissing?.())
    if (!offered?.length || !page.isInFront()) return
    const index = await openChoice({ title, options: offered, selected: offered.indexOf(value) })
    const option = index === undefined ? undefined : offered[index]
    if (option) onChoose(option)
  }
  return (
    <FieldRow
      label={label}
      required
      frame="line"
      value={value}
      placeholder={placeholder}
      end="down"
      // Until the server has named them there is nothing to choose from.
      onPress={options?.length || (!options && onMissing) ? () => void choose() : undefined}
    />
  )
})
