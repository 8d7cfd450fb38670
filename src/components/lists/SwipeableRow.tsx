import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import {
  type ColorValue,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

interface SwipeRowProps {
  ref?: Ref<ScrollView>
  /** Stands at the right of the row, out of sight until it is swiped. */
  buttons: ReactNode
  onOpen?: () => void
  onClose?: () => void
  scrollEnabled?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const closers = new Set<() => void>()

/** Closes every row that is open. */
export const closeAll = () => {
  for (const close of closers) close()
}

function SwipeRow({ ref, buttons, onOpen, onClose, scrollEnabled, style, children }: SwipeRowProps) {
  const view = useRef<ScrollView>(null)
  const [width, setWidth] = useState(AppDimens.width)
  const [buttonsWidth, setButtonsWidth] = useState(0)
  const [isOpen, setOpen] = useState(false)
  useImperativeHandle(ref, () => view.current as ScrollView, [])

  const [close] = useState(() => () => view.current?.scrollTo({ x: 0 }))
  useEffect(() => () => void closers.delete(close), [close])

  const settle = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const opens = nativeEvent.contentOffset.x > buttonsWidth / 2
    if (opens === isOpen) return
    setOpen(opens)
    if (opens) {
      closeAll()
      closers.add(close)
      onOpen?.()
    } else {
      closers.delete(close)
      onClose?.()
    }
  }
  return (
    <ScrollView
      ref={view}
      horizontal
      // A browser snaps to the two children, a phone to the offsets.
      pagingEnabled
      snapToOffsets={[0, buttonsWidth]}
      decelerationRate="fast"
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEnabled={scrollEnabled}
      scrollEventThrottle={32}
      onScroll={settle}
      // A hidden screen has no width; taking it over would leave the buttons in sight afterwards.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
      style={[styles.row, style]}
    >
      <View style={{ width }}>
        {children}
        {isOpen && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={translate('Close')}
            style={StyleSheet.absoluteFill}
            onPress={close}
          />
        )}
      </View>
      <View style={styles.buttons} onLayout={({ nativeEvent }) => setButtonsWidth(nativeEvent.layout.width)}>
        {buttons}
      </View>
    </ScrollView>
  )
}

export interface SwipeableRowProps extends Omit<SwipeRowProps, 'buttons'> {
  /** Without an icon, one deletes. */
  buttons: { icon?: PictureSource; label?: string; style?: StyleProp<ViewStyle>; onPress?: () => void }[]
}

/** A row that slides open to its picture buttons. It stays open until its owner scrolls it back. */
export const SwipeableRow = observer(function SwipeableRow({ buttons, ...row }: SwipeableRowProps) {
  return (
    <SwipeRow
      {...row}
      buttons={Object.entries(buttons).map(
        ([key, { icon = images.icon.icon_delete, label, style, onPress }]) => (
          <Touchable
            key={key}
            accessibilityLabel={label ?? translate('lang_delete')}
            style={[styles.button, style]}
            onPress={onPress}
          >
            <Picture source={icon} size={22} tintColor={AppColors.white} />
          </Touchable>
        ),
      )}
    />
  )
})

export interface SwipeActionRowProps extends Omit<SwipeRowProps, 'buttons'> {
  buttons: string[]
  buttonColors?: ColorValue[]
  onBtnPress?: (index: number) => void
}

/** A row that slides open to its text buttons, and closes after a press. */
export const SwipeActionRow = Object.assign(
  function SwipeActionRow({ buttons, buttonColors = [], onBtnPress, ...row }: SwipeActionRowProps) {
    return (
      <SwipeRow
        {...row}
        buttons={buttons.map((title, index) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
            key={index}
            style={[
              styles.button,
              buttonColors[index] !== undefined && { backgroundColor: buttonColors[index] },
            ]}
            onPress={() => {
              closeAll()
              onBtnPress?.(index)
            }}
          >
            <Text style={styles.text}>{title.trim()}</Text>
          </Touchable>
        ))}
      />
    )
  },
  { closeAll },
)

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  buttons: { flexDirection: 'row', height: '100%' },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: AppDimens.MySize(64),
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    backgroundColor: AppColors.red,
  },
  text: { fontSize: AppDimens.font_size_normal, color: AppColors.white },
})
