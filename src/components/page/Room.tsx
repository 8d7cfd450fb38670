import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'

interface RoomProps {
  /** Most often a `Loaded`. */
  store: { isAwaited: boolean }
  /** Of what is to come. */
  height: number
  /** Of the place alone, as for its margins. */
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Keeps the place of what has not come yet: nothing below it moves under the user's finger. */
export const Room = observer(function Room({ store, height, style, children }: RoomProps) {
  return store.isAwaited ? <View aria-hidden style={[styles.room, { height }, style]} /> : children
})

const styles = StyleSheet.create({
  room: { borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
})
