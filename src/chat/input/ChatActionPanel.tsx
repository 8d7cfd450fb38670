/*
 * Holds the bar in which a message is typed or spoken, and the row of attachments below it. The
 * panel keeps what is open and which mode is on; the text and all sending belong to the store.
 * Keyboard and row take turns: opening the row blurs the field, and focusing the field closes the
 * row. The recording is shared by the button that is held and the overlay that shows its progress.
 */
import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, Text, type TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import type { Recording } from '@/platform/recorder'
import { HoldToTalk } from './HoldToTalk'
import { InputBar } from './InputBar'
import { type Draft, MessageInput } from './MessageInput'
import { RecordingOverlay } from './RecordingOverlay'
import { SendButton } from './SendButton'
import { VoiceRecording } from './VoiceRecording'

export interface InputStore extends Draft {
  sendTextMessage(): void
  sendAudioMessage(recording: Recording): void
  sendPhotosAndVideos(options?: { openCamera?: boolean }): void
  sendFileMessage(): void
  scrollToListEnd(): void
}

/**
 * Picking an attachment does not close the row by itself, so a parent that wants it gone calls
 * closeRow.
 */
export interface PanelHandle {
  /** Puts the keyboard and the row of attachments away. */
  close(): void
  /** The row alone. */
  closeRow(): void
}

interface ChatActionPanelProps {
  ref?: Ref<PanelHandle>
  chatStore: InputStore
  /** The user begins to speak. */
  onSpeak?: () => void
}

/** Where messages are written, spoken and picked. */
export const ChatActionPanel = observer(function ChatActionPanel({
  ref,
  chatStore,
  onSpeak,
}: ChatActionPanelProps) {
  const { bottom } = useSafeAreaInsets()
  const input = useRef<TextInput>(null)
  const [isSpoken, setIsSpoken] = useState(false)
  // Turns true at the first change of mode and stays so. The field therefore does not take the
  // focus when the chat opens, but does when it is mounted again after speaking.
  const [hasSpoken, setHasSpoken] = useState(false)
  const [isOpen, setIsOpen] = useState(false)
  // Made once, with the store and onSpeak of the first draw. A panel for another store has to be
  // mounted anew, or recordings would still go to the first.
  const [voice] = useState(
    () => new VoiceRecording((recording) => chatStore.sendAudioMessage(recording), onSpeak),
  )
  // Leaving the panel cancels a recording in progress instead of sending it.
  useEffect(() => () => void voice.end(true), [voice])

  useImperativeHandle(ref, () => ({
    close() {
      // There is no field while the panel is in speaking mode, hence the optional call.
      input.current?.blur()
      setIsOpen(false)
    },
    closeRow: () => setIsOpen(false),
  }))

  useEffect(() => {
    // Listens for the back key while the row is open and no longer, so that one press puts the row
    // away and the next is left to the rest of the app.
    if (!isOpen) return
    return onBackKey(() => {
      setIsOpen(false)
      return true
    })
  }, [isOpen])

  // Blurs even when closing the row, so the keyboard is away in both cases. The list is scrolled
  // because the panel's height changes and could hide the last message.
  const toggleRow = () => {
    input.current?.blur()
    setIsOpen(!isOpen)
    chatStore.scrollToListEnd()
  }
  const send = () => {
    chatStore.sendTextMessage()
    // In a browser the press on the button took it.
    input.current?.focus()
  }

  // One element for two places: on its own in speaking mode, and as the child of SendButton in
  // writing mode.
  const add = (
    <ImageButton
      icon={images.im.im_chat_list_Add()}
      accessibilityLabel={translate('lang_Add')}
      style={styles.button}
      imageStyle={isOpen && styles.turned}
      onPress={toggleRow}
    />
  )

  // The overlay stands beside the panel, not in it. It fills whatever holds it, and inside the
  // panel it would cover no more than the bar and the row.
  return (
    <>
      <View style={[styles.panel, { paddingBottom: bottom }]}>
        <InputBar>
          <ImageButton
            icon={isSpoken ? images.im.im_keyboard() : images.im.im_microphone()}
            accessibilityLabel={translate(isSpoken ? 'IM_type_message_here' : 'IM_hold_to_talk')}
            style={styles.button}
            onPress={() => {
              setIsSpoken(!isSpoken)
              setHasSpoken(true)
              // The row would otherwise stay open when the keyboard comes up or the button to hold
              // appears.
              setIsOpen(false)
            }}
          />
          {isSpoken ? (
            <HoldToTalk voice={voice} />
          ) : (
            <MessageInput
              ref={input}
              // Whoever comes back from speaking wants to write.
              autoFocus={hasSpoken}
              draft={chatStore}
              onSend={send}
              onFocus={() => {
                setIsOpen(false)
                chatStore.scrollToListEnd()
              }}
            />
          )}
          {isSpoken ? (
            add
          ) : (
            <SendButton draft={chatStore} onSend={send}>
              {add}
            </SendButton>
          )}
        </InputBar>
        {isOpen && (
          <View style={styles.row}>
            <Attachment
              text={translate('IM_Photo')}
              icon={images.im.im_button_photo()}
              onPress={() => chatStore.sendPhotosAndVideos()}
            />
            <Attachment
              text={translate('IM_Camera')}
              icon={images.im.im_button_camera()}
              onPress={() => chatStore.sendPhotosAndVideos({ openCamera: true })}
            />
            <Attachment
              text={translate('IM_Files')}
              icon={images.im.im_button_files()}
              onPress={() => chatStore.sendFileMessage()}
            />
          </View>
        )}
      </View>
      <RecordingOverlay voice={voice} />
    </>
  )
})

interface AttachmentProps {
  text: string
  /**
   * Taken from Picture's own props, so the two cannot drift apart.
   */
  icon: Parameters<typeof Picture>[0]['source']
  onPress: () => void
}

const Attachment = ({ text, icon, onPress }: AttachmentProps) => (
  <Touchable style={styles.attachment} onPress={onPress}>
    <View style={styles.tile}>
      <Picture source={icon} size={26} />
    </View>
    <Text style={styles.label} numberOfLines={2}>
      {text}
    </Text>
  </Touchable>
)

/**
 * The buttons are 44 high to be easy to hit, but the margins of -2 let them take up 40, the least
 * height of the field between them.
 */
const styles = StyleSheet.create({
  panel: { backgroundColor: AppColors.white },
  button: { width: 44, minHeight: 44, marginVertical: -2, alignItems: 'center', justifyContent: 'center' },
  turned: { transform: [{ rotate: '45deg' }] },
  row: { flexDirection: 'row', gap: MySize(24), paddingHorizontal: MySize(20), paddingVertical: 12 },
  attachment: { alignItems: 'center', gap: 6, width: MySize(64) },
  tile: {
    width: MySize(56),
    height: MySize(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: AppColors.background,
  },
  label: { textAlign: 'center', fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
})
