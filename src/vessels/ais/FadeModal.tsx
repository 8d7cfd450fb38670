import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { Overlay, useAppearance } from '@/components/overlay/overlays'

interface FadeModalProps {
  modalVisible: boolean
  /** A press anywhere; its name is that of the designs. */
  dismisCallBack?(): void
  children: ReactNode
}

function Layer({ dismisCallBack, children }: Omit<FadeModalProps, 'modalVisible'>) {
  const appearance = useAppearance()
  const fade = useAnimatedStyle(() => ({ opacity: appearance?.value ?? 1 }))
  return (
    <Animated.View style={[StyleSheet.absoluteFill, fade]}>
      <Pressable style={styles.area} onPress={() => dismisCallBack?.()}>
        {children}
      </Pressable>
    </Animated.View>
  )
}

/** A menu or a hint over the screen, without a shade behind it. */
export const FadeModal = ({ modalVisible, ...layer }: FadeModalProps) => (
  <Overlay visible={modalVisible} onClose={layer.dismisCallBack}>
    <Layer {...layer} />
  </Overlay>
)

const styles = StyleSheet.create({ area: { flex: 1 } })
