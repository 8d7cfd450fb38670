/*
 * Draws a pressable row with an icon and a translated title. A press hands back the route and the
 * title exactly as they came in, so the receiver gets the translation key and not the shown text.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

export interface ToolTypeCardProps {
  /** A key. */
  title: string
  icon: PictureSource
  router: string
  onPress(router: string, title: string): void
}

export const ToolTypeCard = observer(function ToolTypeCard(props: ToolTypeCardProps) {
  const { title, icon, router, onPress } = props
  return (
    <Touchable style={styles.row} onPress={() => onPress(router, title)}>
      <Picture source={icon} size={30} style={styles.icon} />
      <Text style={styles.title}>{translate(title)}</Text>
    </Touchable>
  )
})

/**
 * The title takes the width that the icon and its margins leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { margin: 10, marginLeft: 13 },
  title: { ...textSmallBlack, flex: 1 },
})
