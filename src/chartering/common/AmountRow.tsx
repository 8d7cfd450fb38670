import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { FieldRow, type FieldRowProps } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openChoice } from '@/components/overlay/openChoice'
import { useChosen } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import type { Unit } from './units'

interface UnitChoice {
  units: readonly Unit[]
  unit: string
  onUnit(unit: string): void
}

export interface AmountRowProps extends Pick<FieldRowProps, 'label' | 'required' | 'placeholder'> {
  amount: string
  onAmount(amount: string): void
  /** Its unit, or those to choose from. */
  unit?: string | UnitChoice
  /** A formula or several parts, in place of a number. */
  isText?: boolean
  decimals?: number
}

/** An amount that is typed, with its unit. */
export const AmountRow = observer(function AmountRow({
  amount,
  onAmount,
  unit,
  isText,
  decimals = 2,
  placeholder = translate('CH_please_enter'),
  ...row
}: AmountRowProps) {
  const input = { value: amount, onChangeText: onAmount, returnKeyType: 'done' } as const
  return (
    <FieldRow
      layout="above"
      frame="line"
      placeholder={placeholder}
      {...row}
      input={isText ? input : { ...input, decimals, maxLength: 30 }}
      extra={
        typeof unit === 'object' ? (
          <UnitButton {...unit} label={row.label} />
        ) : (
          unit && <Text style={textNormalGrey}>{unit}</Text>
        )
      }
    />
  )
})

const UnitButton = observer(function UnitButton({
  units,
  unit,
  onUnit,
  label = '',
}: UnitChoice & { label?: string }) {
  const notePress = useChosen(unit)
  const selected = units.findIndex(({ value }) => value === unit)
  const text = units[selected]?.label ?? unit
  const title = translate('CH_Select_unit_holder')
  const choose = async () => {
    notePress()
    const chosen = await openChoice({ title, options: units.map((one) => one.label), selected })
    const { value } = units[chosen ?? -1] ?? {}
    if (value) onUnit(value)
  }
  return (
    <Touchable
      accessibilityLabel={`${label}, ${title}: ${text}`}
      hitSlop={12}
      style={styles.unit}
      onPress={() => void choose()}
    >
      <Text style={[styles.text, !text && styles.none]}>{text || title}</Text>
      <Picture source={images.icon.arrow_down_grey} size={16} />
    </Touchable>
  )
})

const styles = StyleSheet.create({
  unit: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4, minHeight: 28 },
  text: { ...textNormalBlack, flexShrink: 1 },
  none: { color: AppColors.placeholderColor },
})
