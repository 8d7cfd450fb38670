import type { ReactElement } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { textNormalWhite } from '../look/CommonStyles'
import { openSheet } from '../overlay/Sheet'
import { Touchable } from './Touchable'

interface QuickTourButtonProps {
  text: string
  /** What opens at the foot of the screen. */
  content: ReactElement
}

/** Lies over a screen, at its right edge: the way to what explains it. */
export function QuickTourButton({ text, content }: QuickTourButtonProps) {
  const { bottom } = useSafeAreaInsets()
  return (
    <Touchable
      style={[styles.button, { bottom: bottom + FROM_FOOT }]}
      onPress={() => openSheet(() => content, { title: text })}
    >
      <Text style={textNormalWhite}>{text}</Text>
    </Touchable>
  )
}

const FROM_FOOT = 80

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 0,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    borderTopLeftRadius: 22,
    borderBottomLeftRadius: 22,
    backgroundColor: AppColors.baseColor,
  },
})
