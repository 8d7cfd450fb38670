import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { MyFormatting } from '@/common/numbers'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { LinesField } from '../FieldConfig'
import type { Row } from '../rows'
import { textOf } from '../Widget'

export type RowKind = NonNullable<LinesField['rowKind']>

/** What a line is called by, and what it says besides: the key of a text, and fields of the line. */
const SHOWN: Record<RowKind, { name: string; facts: [string, ...string[]][] }> = {
  fuel: {
    name: 'grade',
    facts: [
      ['rfq_bunkering_fueldetails_mini', 'min'],
      ['rfq_bunker_form_text_max', 'max'],
    ],
  },
  crew: {
    name: 'grade',
    facts: [
      ['createrfq_common_no_persion', 'min'],
      ['createrfq_common_length_of_contract2', 'max'],
    ],
  },
  cargo: {
    name: 'cargoType',
    facts: [
      ['lang_quantity', 'quantity', 'unit'],
      ['lang_text_terminal', 'terminal'],
      ['lang_remarks', 'remarks'],
    ],
  },
  supply: {
    name: 'productName',
    facts: [
      ['lang_quantity', 'quantity', 'uom'],
      ['lang_remarks', 'remarks'],
    ],
  },
}

export interface LineRowProps {
  kind: RowKind
  data: Row
  index: number
  isLastItem?: boolean
  disabled?: boolean
  /** `action` is "delete", or absent when the line is to be changed. */
  onPress(pressed: { item: Row; index: number; action?: 'delete' }): void
}

const shown = (value: unknown) => (typeof value === 'number' ? MyFormatting(value, 2) : textOf(value))

export const LineRow = observer(function LineRow({ kind, data, index, ...props }: LineRowProps) {
  const { name, facts } = SHOWN[kind]
  const title = textOf(data[name])
  return (
    <View style={[styles.row, !props.isLastItem && styles.line]}>
      <Touchable
        disabled={props.disabled}
        style={styles.texts}
        onPress={() => props.onPress({ item: data, index })}
      >
        <Text style={styles.title}>{title}</Text>
        {facts.map(([label, ...fields]) => {
          const value = fields.map((field) => shown(data[field])).filter(Boolean)
          return value.length ? (
            <Text key={label} style={textSmallGrey}>
              {labelled(translate(label))}
              <Text style={styles.value}>{value.join(' ')}</Text>
            </Text>
          ) : null
        })}
      </Touchable>
      {!props.disabled && (
        <ImageButton
          icon={images.icon.delete}
          accessibilityLabel={`${translate('lang_delete')} ${title}`}
          style={styles.delete}
          onPress={() => props.onPress({ item: data, index, action: 'delete' })}
        />
      )}
    </View>
  )
})

type OneKind = Omit<LineRowProps, 'kind'>

export const FuelDetailItem = (props: OneKind) => <LineRow {...props} kind="fuel" />
export const CrewRankItem = (props: OneKind) => <LineRow {...props} kind="crew" />
export const CargoOperateItem = (props: OneKind) => <LineRow {...props} kind="cargo" />

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  line: { borderBottomWidth: AppDimens.line, borderBottomColor: AppColors.line },
  texts: {
    flex: 1,
    gap: AppDimens.space_4,
    minHeight: 48,
    justifyContent: 'center',
    paddingVertical: AppDimens.space_min,
  },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  value: { color: AppColors.textColor },
  delete: { width: 44, height: 44, marginRight: -AppDimens.padding },
})
