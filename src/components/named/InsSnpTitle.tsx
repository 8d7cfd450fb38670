/*
 * Draws a section's title and, at the right end, a link to more. The link appears only if `wayTo`
 * makes a handler from the remaining props; otherwise the title stands alone. Without a `subTitle`
 * the link is just an arrow, and screen readers get the title as its name.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { type Destination, wayTo } from './destination'

export interface InsSnpTitleProps extends Destination {
  title: string
  /** Says what there is more of. */
  subTitle?: string
}

/** Heads a section, and leads to all of it. */
export function InsSnpTitle({ title, subTitle, ...destination }: InsSnpTitleProps) {
  const open = wayTo(destination)
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{title}</Text>
      {open && (
        <Touchable accessibilityLabel={subTitle || title} hitSlop={8} style={styles.more} onPress={open}>
          <Text style={textSmallGrey}>{subTitle}</Text>
          <Picture source={images.icon.next} size={16} />
        </Touchable>
      )}
    </View>
  )
}

/**
 * `flex: 1` on the title pushes the link to the right edge and makes a long title wrap before it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { ...cardTitle, flex: 1 },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
