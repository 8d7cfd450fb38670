/*
 * Turns one touch into a recording: pressing starts it, moving reports whether the finger is above
 * the button, and letting go ends it. Ending with true cancels, which happens above the button or
 * when the system takes the touch away. The recording itself lives in the shared VoiceRecording.
 */
import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { type GestureResponderEvent, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { VoiceRecording } from './VoiceRecording'

/** Records while it is pressed. Screen readers, which cannot hold, start and end with one press each. */
export const HoldToTalk = observer(function HoldToTalk({ voice }: { voice: VoiceRecording }) {
  // The button's upper edge on the page, kept in a ref since a change to it needs no redraw.
  const top = useRef(0)
  const isAbove = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageY < top.current
  const text = voice.isRecording ? 'IM_release_to_send_slide_up_to_cancel' : 'IM_hold_to_talk'
  return (
    <View
      accessible
      accessibilityRole="button"
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={() => void (voice.isRecording ? voice.end() : voice.start())}
      style={[styles.button, voice.isRecording && styles.held]}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent }) => {
        // Touched at 700 on the page and 15 inside the button, the edge is at 685: a finger at 684
        // cancels, one at 685 does not.
        top.current = nativeEvent.pageY - nativeEvent.locationY
        // Not awaited, so a quick tap can call end before start has settled.
        void voice.start()
      }}
      onResponderMove={(event) => voice.move(isAbove(event))}
      onResponderRelease={(event) => void voice.end(isAbove(event))}
      onResponderTerminate={() => void voice.end(true)}
    >
      <Text style={styles.text} numberOfLines={2} adjustsFontSizeToFit selectable={false}>
        {translate(text)}
      </Text>
    </View>
  )
})

/**
 * The text takes no touches. If it did, locationY would be measured from the text and the edge
 * would come out too low.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 20,
    backgroundColor: AppColors.background,
    userSelect: 'none',
  },
  held: { backgroundColor: AppColors.lineBlue1 },
  text: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
    pointerEvents: 'none',
  },
})
