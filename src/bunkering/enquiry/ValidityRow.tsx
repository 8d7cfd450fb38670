import { observer } from 'mobx-react-lite'
import { FieldRow, type FieldRowProps } from '@/components/inputs/FieldRow'
import { openWheels } from '@/components/inputs/wheels'
import { translate } from '@/i18n/translate'

/** Hours. */
const VALIDITY_OPTIONS = [0.5, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map((hours) => ({
  label: `${hours}`,
  value: hours,
}))

interface ValidityRowProps extends Pick<FieldRowProps, 'label' | 'required'> {
  validity: number
  setValidity(hours: number): void
}

/** For how many hours an enquiry or an offer holds. */
export const ValidityRow = observer(function ValidityRow({
  validity,
  setValidity,
  label = translate('BU_validity'),
  required,
}: ValidityRowProps) {
  const choose = async () => {
    const [hours] = (await openWheels({ data: VALIDITY_OPTIONS, value: [validity], title: label })) ?? []
    if (typeof hours === 'number') setValidity(hours)
  }
  return (
    <FieldRow
      layout="above"
      frame="line"
      label={label}
      required={required}
      placeholder={translate('CH_Select')}
      value={validity ? `${validity} ${translate('BU_hours')}` : ''}
      onPress={() => void choose()}
    />
  )
})
