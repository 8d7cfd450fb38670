/*
 * Draws the rows of a Ticks store as check boxes, with one above them that ticks or clears all.
 * The store is handed in and holds all state, so whoever owns it can save the choice. With no rows
 * the header is left out and the empty view stands alone.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { CheckBox, type CheckBoxProps } from '@/components/inputs/CheckBox'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { EmptyView } from '@/components/page/EmptyView'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import type { Ticks } from './Ticks'

/**
 * The style passed in comes after the row's own, so the header can replace the white background.
 */
const Tick = ({ style, ...tick }: CheckBoxProps) => (
  <CheckBox atEnd style={[styles.row, style]} labelStyle={styles.label} {...tick} />
)

/** Everything that can be ticked, and a tick for all of it. */
export const TickList = observer(function TickList({ ticks }: { ticks: Ticks }) {
  const enter = useEntered()
  // The header and the rows both go through this, so enter runs before any tick changes. toggleAll
  // can be passed on bare because Ticks binds its methods.
  const press = (tick: () => void) => () => {
    enter()
    tick()
  }
  return (
    <List
      data={ticks.rows}
      keyExtractor={({ key }) => key}
      ListHeaderComponent={
        ticks.rows.length > 0 ? (
          <Tick
            label={translate('lang_SelectAll')}
            checked={ticks.all}
            style={styles.all}
            onPress={press(ticks.toggleAll)}
          />
        ) : undefined
      }
      renderItem={({ item: { key, name } }) => (
        <Tick label={name} checked={ticks.has(key)} onPress={press(() => ticks.toggle(key))} />
      )}
      empty={<EmptyView title={translate('lang_text_noresult')} />}
    />
  )
})

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  all: { backgroundColor: AppColors.background },
  label: { flex: 1 },
})
