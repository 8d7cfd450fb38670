import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddButton } from '@/components/buttons/AddButton'
import { AppDimens } from '@/components/look/AppDimens'
import { lineKey } from './lineKey'

export interface LineRowsProps<Line extends object> {
  /** Change them in place: a copy loses the focus. */
  lines: readonly Line[]
  children(line: Line, index: number): ReactNode
  addText: string
  /** Left out when no line can be added any more. */
  onAdd?: () => void
}

/** Lines that the user adds: grades, fees, packages. */
export const LineRows = observer(function LineRows<Line extends object>({
  lines,
  children,
  addText,
  onAdd,
}: LineRowsProps<Line>) {
  return (
    <>
      {lines.map((line, index) => (
        <View key={lineKey(line)}>{children(line, index)}</View>
      ))}
      {onAdd && (
        <View style={styles.foot}>
          <AddButton title={addText} onPress={onAdd} />
        </View>
      )}
    </>
  )
}) as <Line extends object>(props: LineRowsProps<Line>) => ReactNode

const styles = StyleSheet.create({
  foot: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_small },
})
