import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { Ticks } from './Ticks'

interface Props {
  ticks: Ticks
  rows: readonly { id: string }[]
}

/** Above the rows of a list. */
export const TickAll = observer(function TickAll({ ticks, rows }: Props) {
  if (rows.length === 0) return null
  return (
    <CheckBox
      label={translate('lang_long_selectAll')}
      checked={ticks.all}
      atEnd
      style={styles.row}
      onPress={() => ticks.toggleAll(rows)}
    />
  )
})

const styles = StyleSheet.create({
  row: {
    justifyContent: 'flex-end',
    marginTop: AppDimens.space_min,
    marginBottom: -AppDimens.space_min,
    marginHorizontal: AppDimens.margin + AppDimens.space_small,
  },
})
