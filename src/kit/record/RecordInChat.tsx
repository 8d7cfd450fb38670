import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ActionButtons, type Actions } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { FoldLink } from './FoldLink'
import { InfoRows, type InfoRowsProps } from './InfoRows'

interface RecordInChatProps extends Pick<InfoRowsProps, 'rows' | 'hiddenColon'> {
  title: string
  /** At the end of the title's line. */
  end: ReactNode
  /** Below the title: how it stands. */
  children: ReactNode
  actions: Actions
}

/** Above the chat about a record: what it comes to, the way on, and unfolded the `rows`. */
export const RecordInChat = observer(function RecordInChat({
  title,
  end,
  children,
  actions,
  ...info
}: RecordInChatProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {end}
      </View>
      {children}
      {isOpen && (
        // The chat below keeps most of the screen.
        <ScrollView style={styles.rows}>
          <InfoRows {...info} />
        </ScrollView>
      )}
      <View style={[styles.line, styles.foot]}>
        <FoldLink folds isOpen={isOpen} toggle={() => setOpen(!isOpen)} />
        <View style={styles.buttons}>
          <ActionButtons small actions={actions} />
        </View>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: AppDimens.space_4,
    margin: AppDimens.space_small,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
  },
  title: { ...cardTitle, flexShrink: 1 },
  rows: { maxHeight: 180 },
  // Where the buttons are long, they take a line of their own, and then one below the other.
  foot: { flexWrap: 'wrap', rowGap: 0 },
  buttons: {
    flexDirection: 'row',
    marginLeft: 'auto',
    flexShrink: 1,
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: AppDimens.space_min,
  },
})
