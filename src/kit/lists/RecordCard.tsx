import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { ActionButtons, type Actions } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { Divider } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'
import { useLargeText } from '@/components/look/useLargeText'

export interface RecordCardProps {
  /** What the card is about: a number, a vessel, a route. */
  title?: ReactNode
  /** At the right of the title: a status, a tag, the number of offers. */
  end?: ReactNode
  /** `InfoRows`, a company, a route. */
  children: ReactNode
  actions?: Actions
  /** Below the part that is pressed, with a press of its own. */
  foot?: ReactNode
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

const asText = (part: ReactNode, style: object) =>
  typeof part === 'string' ? <Text style={style}>{part}</Text> : part

function Head({ children }: { children: ReactNode }) {
  const isLarge = useLargeText()
  return <View style={[styles.head, isLarge && styles.wrapped]}>{children}</View>
}

/** A disabled press area would have screen readers call all that is in it disabled. */
const Frame = ({ onPress, ...card }: Pick<RecordCardProps, 'onPress' | 'children' | 'style'>) =>
  onPress ? <Pressable accessible={false} tabIndex={-1} onPress={onPress} {...card} /> : <View {...card} />

/** A row of a list. It takes a press anywhere; screen readers and the keyboard find its middle part and each button. */
export const RecordCard = ({ title, end, children, actions = [], foot, onPress, style }: RecordCardProps) => (
  <Frame style={[styles.card, style]} onPress={onPress}>
    {(title || end) && (
      <>
        <Head>
          {asText(title, styles.title)}
          {asText(end, styles.end)}
        </Head>
        <Divider height={AppDimens.line} />
      </>
    )}
    {onPress ? <Touchable onPress={onPress}>{children}</Touchable> : children}
    {foot}
    {actions.some(Boolean) && (
      <View style={styles.actions}>
        <ActionButtons small actions={actions} />
      </View>
    )}
  </Frame>
)

const styles = StyleSheet.create({
  card: {
    marginTop: AppDimens.space_small,
    marginHorizontal: AppDimens.space_small,
    padding: AppDimens.margin,
    gap: AppDimens.space_min,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_small,
  },
  wrapped: { flexWrap: 'wrap' },
  title: { ...cardTitle, flexShrink: 1 },
  end: { ...textNormalBlack, flexShrink: 0, maxWidth: '50%', textAlign: 'right' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: AppDimens.space_min },
})
