import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { ActionButtons, type Actions } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { Divider } from '@/components/display/Divider'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'

export interface DealCardProps {
  /** What the card is about: a number, a vessel, a route. */
  title?: ReactNode
  /** At the right of the title: a status, a tag, the number of offers. */
  end?: ReactNode
  /** `InfoRows`, a company, a route. */
  children: ReactNode
  actions?: Actions
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

const asText = (part: ReactNode, style: object) =>
  typeof part === 'string' ? <Text style={style}>{part}</Text> : part

/** A row of a list. It takes a press anywhere; screen readers and the keyboard find its middle part and each button. */
export const DealCard = ({ title, end, children, actions = [], onPress, style }: DealCardProps) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    style={[styles.card, style]}
    disabled={!onPress}
    onPress={onPress}
  >
    {(title || end) && (
      <>
        <View style={styles.head}>
          {asText(title, styles.title)}
          {asText(end, styles.end)}
        </View>
        <Divider height={AppDimens.line} />
      </>
    )}
    {onPress ? <Touchable onPress={onPress}>{children}</Touchable> : children}
    {actions.some(Boolean) && (
      <View style={styles.actions}>
        <ActionButtons small actions={actions} />
      </View>
    )}
  </Pressable>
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
  title: { ...cardTitle, flexShrink: 1 },
  end: { ...textNormalBlack, flexShrink: 0, maxWidth: '50%', textAlign: 'right', color: AppColors.baseColor },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: AppDimens.space_min },
})
