import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'

export interface TimelineRowProps {
  icon: PictureSource
  /** The line ends here. */
  isLast?: boolean
  dashed?: boolean
  children: ReactNode
}

/** One entry, for lists that draw only those in sight. */
export const TimelineRow = ({ icon, isLast, dashed, children }: TimelineRowProps) => (
  <View style={styles.row}>
    <View style={styles.mark}>
      <Picture source={icon} size={20} />
      {!isLast && <View style={[styles.line, dashed && styles.dashed]} />}
    </View>
    <View style={[styles.content, !isLast && styles.room]}>{children}</View>
  </View>
)

export interface TimelineProps<Entry> {
  entries: readonly Entry[]
  icon: (entry: Entry) => PictureSource
  dashed?: boolean
  children: (entry: Entry, index: number) => ReactNode
}

/** What has happened to a record, in the order of its entries. */
export const Timeline = <Entry,>({ entries, icon, dashed, children }: TimelineProps<Entry>) =>
  entries.map((entry, index) => (
    <TimelineRow
      // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id everywhere
      key={index}
      icon={icon(entry)}
      isLast={index === entries.length - 1}
      dashed={dashed}
    >
      {children(entry, index)}
    </TimelineRow>
  ))

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppDimens.space_least },
  mark: { alignItems: 'center' },
  line: { flex: 1, borderLeftWidth: 1, borderColor: AppColors.lineBlue1 },
  dashed: { borderStyle: 'dashed' },
  content: { flex: 1, minHeight: 20, justifyContent: 'center' },
  room: { paddingBottom: AppDimens.space },
})
