import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { Button, type ButtonProps } from './Button'
import { useOnePress } from './useOnePress'

type TapNames = 'buttonName' | 'screenClass' | 'moduleName'

export interface Action extends Pick<ButtonProps, 'titleStyle' | 'disabled' | 'whyNot' | 'style' | TapNames> {
  title: string
  /** Until its promise has ended, none of the buttons beside it takes a press either. */
  onPress: () => unknown
  /** Above 0: a red dot. */
  unread?: number | boolean | null
  /** Its share of a bar's room. */
  weight?: number
}

/** The last is the main one. `status === 'Unpaid' && { … }` leaves one out. */
export type Actions = readonly (Action | false | null | undefined | '' | 0)[]

/** What one side may do with a record: small on a card, as wide as there is room in a bar. */
export function ActionButtons({ actions, small }: { actions: Actions; small?: boolean }) {
  const { run, isSlow } = useOnePress()
  const shown = actions.filter((action): action is Action => Boolean(action))
  return shown.map((action, index) => {
    const isMain = index === shown.length - 1
    const wide = isMain ? 'DEFAULT' : 'SECONDARY_BUTTON'
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
      <View key={index} style={!small && { flex: action.weight ?? 1 }}>
        <Button
          theme={small ? (isMain ? 'FLEX' : 'GHOST') : wide}
          title={action.title}
          titleStyle={[!small && shown.length > 2 && styles.narrow, action.titleStyle]}
          buttonName={action.buttonName}
          screenClass={action.screenClass}
          moduleName={action.moduleName}
          disabled={action.disabled || isSlow}
          whyNot={isSlow ? undefined : action.whyNot}
          disabledTitleStyle={styles.disabled}
          style={[small ? styles.small : footStyles.button, action.style]}
          onPress={() => void run(action.onPress)}
        />
        {Boolean(action.unread) && <View style={styles.dot} />}
      </View>
    )
  })
}

export interface ActionBarProps {
  actions: Actions
  /** Before the buttons, such as the amount. */
  children?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** The bar at the foot of a page, or between its blocks. Without anything to do there is none. */
export const ActionBar = ({ actions, children, style }: ActionBarProps) =>
  actions.some(Boolean) || children ? (
    <View style={[footStyles.room, styles.bar, style]}>
      {children}
      <ActionButtons actions={actions} />
    </View>
  ) : null

/** Of whatever stands at the foot of a page. */
export const footStyles = StyleSheet.create({
  room: {
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_min,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  button: {
    minHeight: AppDimens.MySize(45),
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: 4,
    borderRadius: AppDimens.radius,
  },
})

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_least },
  small: { minHeight: 36, paddingHorizontal: AppDimens.space_small, paddingVertical: 4, borderRadius: 8 },
  narrow: { fontSize: AppDimens.font_size_normal },
  disabled: { color: AppColors.white },
  dot: {
    position: 'absolute',
    top: -AppDimens.space_2,
    right: -AppDimens.space_2,
    width: AppDimens.space_least,
    height: AppDimens.space_least,
    borderWidth: 1,
    borderColor: AppColors.white,
    borderRadius: AppDimens.space_least / 2,
    backgroundColor: AppColors.redPoint,
  },
})
