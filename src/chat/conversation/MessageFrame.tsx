import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Portrait } from '../list/Portrait'

export const AVATAR = MySize(40)

export const TimeLine = ({ text }: { text?: string }) =>
  text ? <Text style={styles.time}>{text}</Text> : null

/** What happened in the conversation, as one line among the messages. */
export const Notice = ({ text }: { text: string }) => <Text style={styles.notice}>{text}</Text>

export interface MessageFrameProps {
  isOwn: boolean
  time?: string
  avatar?: string
  hasAvatar?: boolean
  /** The message before is of the same person: his name and picture stand there. */
  isContinued?: boolean
  name?: string
  /** Who wrote it, for screen readers: they find it in place of the picture. */
  sender?: string
  /** Beside the bubble. */
  status?: ReactNode
  /** Above the whole row, and under the bubble. */
  heading?: string
  notes?: (string | false | undefined)[]
  /** While messages are picked: nothing for one that cannot be. */
  isSelected?: boolean
  isPicking?: boolean
  onPick?: () => void
  children: ReactNode
}

const picture = { accessible: true, accessibilityRole: 'image' } as const

/** One message: whose it is, when it was sent and what became of it, around its bubble. */
export function MessageFrame(props: MessageFrameProps) {
  const { isOwn, hasAvatar = true, isContinued, isPicking, onPick, name, notes = [] } = props
  const row = (
    <View style={[styles.row, isOwn && styles.own, isContinued && styles.continued]}>
      {hasAvatar && (
        <View style={styles.place}>
          {!isContinued && (
            <View {...(props.sender && { ...picture, accessibilityLabel: props.sender })}>
              <Portrait address={props.avatar} size={AVATAR} />
            </View>
          )}
        </View>
      )}
      <View style={[styles.column, isOwn && styles.ownColumn]}>
        {name && !isContinued ? (
          <Text style={styles.name} numberOfLines={1}>
            {name}
          </Text>
        ) : null}
        <View style={[styles.line, isOwn && styles.ownLine]}>
          {props.children}
          {props.status}
        </View>
        {notes.map((note) =>
          note ? (
            <Text key={note} style={[styles.note, isOwn && styles.ownNote]}>
              {note}
            </Text>
          ) : null,
        )}
      </View>
    </View>
  )
  return (
    <View>
      <TimeLine text={props.time} />
      {props.heading ? (
        <Text style={[styles.heading, isOwn && styles.ownHeading]}>{props.heading}</Text>
      ) : null}
      {isPicking ? (
        <Pressable
          accessibilityRole="checkbox"
          aria-checked={props.isSelected}
          disabled={!onPick}
          style={styles.picking}
          onPress={onPick}
        >
          <View style={styles.check}>
            {onPick && (
              <Picture
                source={props.isSelected ? images.icon.chat_selected : images.icon.chat_default}
                size={24}
              />
            )}
          </View>
          <View style={styles.untouchable}>{row}</View>
        </Pressable>
      ) : (
        row
      )}
    </View>
  )
}

const GAP = MySize(8)

const styles = StyleSheet.create({
  time: {
    alignSelf: 'center',
    marginTop: 16,
    marginBottom: 4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.textLabel,
  },
  notice: {
    alignSelf: 'center',
    maxWidth: '84%',
    marginVertical: 8,
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    lineHeight: AppDimens.MySize(18),
    color: AppColors.textLabel,
  },
  row: { flexDirection: 'row', gap: GAP, paddingHorizontal: MySize(12), paddingTop: 12 },
  own: { flexDirection: 'row-reverse' },
  continued: { paddingTop: 4 },
  place: { width: AVATAR },
  column: { flexShrink: 1, alignItems: 'flex-start' },
  ownColumn: { alignItems: 'flex-end' },
  name: {
    marginBottom: 4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.textLabel,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  ownLine: { flexDirection: 'row-reverse' },
  note: { marginTop: 4, fontSize: AppDimens.font_size_11, color: AppColors.textLabel },
  ownNote: { textAlign: 'right' },
  heading: {
    width: MySize(244),
    marginTop: 12,
    marginLeft: MySize(60),
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    color: AppColors.textLabel,
  },
  ownHeading: { alignSelf: 'flex-end', marginLeft: 0, marginRight: MySize(60) },
  picking: { flexDirection: 'row', alignItems: 'center' },
  check: { width: 36, paddingLeft: 12 },
  untouchable: { flex: 1, pointerEvents: 'none' },
})
