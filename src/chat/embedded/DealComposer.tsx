/*
 * Lays out the bar in which a user writes to the other side of a deal. The input and the send
 * button share the chat store as their draft and the same send action. Photos from the library go
 * straight to the store, whereas the camera leads to DealPhotosScreen, where they are shown before
 * they go out.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { ChatStore } from '../ChatStore'
import { InputBar } from '../input/InputBar'
import { MessageInput } from '../input/MessageInput'
import { SendButton } from '../input/SendButton'
import { ChatActionsButton } from './ChatActionsButton'
import { ChatPhotoPicker } from './ChatPhotoPicker'

interface DealComposerProps {
  chatStore: ChatStore
  navi: Pick<ScreenNavigation, 'navigate'>
}

/** Deals are negotiated in texts and photos. */
export const DealComposer = observer(function DealComposer({ chatStore, navi }: DealComposerProps) {
  const { conversationId, type } = chatStore
  const { bottom } = useSafeAreaInsets()
  // No text is passed, as the store itself is the draft that the input works on.
  const send = () => void chatStore.sendTextMessage()
  // The bottom inset is added as padding, so the bar stays clear of the system's area while the
  // panel's white reaches the edge.
  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      <InputBar>
        <ChatActionsButton onSend={(photo) => void chatStore.sendCompressFile(photo)} />
        <MessageInput draft={chatStore} onSend={send} onFocus={chatStore.scrollToListEnd} />
        <SendButton draft={chatStore} onSend={send}>
          <ImageButton
            icon={images.icon.camera}
            accessibilityLabel={translate('IM_Camera')}
            style={styles.camera}
            onPress={() =>
              void ChatPhotoPicker.openCamera(navi, 'DealPhotosScreen', { conversationId, type })
            }
          />
        </SendButton>
      </InputBar>
    </View>
  )
})

/**
 * The camera button is at least 44 high for the finger, but its margins of -2 let it take up only
 * 40 in the bar.
 */
const styles = StyleSheet.create({
  panel: { backgroundColor: AppColors.white },
  camera: { width: 44, minHeight: 44, marginVertical: -2, alignItems: 'center', justifyContent: 'center' },
})
