/*
 * Shows the photos picked for a deal and sends them to its conversation when the user confirms.
 * The route params are the only record of what was picked. Adding more navigates to this screen's
 * route again, with everything shown so far handed over as earlier. Sending passes each photo to a
 * chat store made for this screen and then goes back.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { RemoteImage } from '@/components/media/RemoteImage'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ChatStore } from '../ChatStore'
import type { ConversationRecord } from '../records'
import { ChatPhotoPicker, type PickedPhoto } from './ChatPhotoPicker'

export interface DealPhotosParams extends Pick<ConversationRecord, 'conversationId' | 'type'> {
  /** From the camera, and from the album. */
  album?: PickedPhoto
  /**
   * Library photos, which ChatPhotoPicker has already scaled down.
   */
  albums?: PickedPhoto[]
  /** Picked before these. */
  earlier?: PickedPhoto[]
}

/** Photos for a deal, shown before they go out. */
export default observer(function DealPhotosScreen({ route, navigation }: ScreenProps<DealPhotosParams>) {
  const { conversationId, type, album, albums = [], earlier = [] } = route.params
  // Oldest pick first: a camera photo A gives [A]; adding B and C then arrives as earlier [A] and
  // albums [B, C], which gives [A, B, C].
  const photos = [...earlier, ...(album ? [album] : []), ...albums]
  const { bottom } = useSafeAreaInsets()
  // Made once and kept over later renders. It is used for sending only and is not opened here.
  const [chatStore] = useState(() => new ChatStore({ conversationId, type }))

  const add = () =>
    ChatPhotoPicker.openLocalAlbum(navigation, 'DealPhotosScreen', { conversationId, type, earlier: photos })
  const send = () => {
    // The store wants path instead of uri, and a size and filename, which a PickedPhoto does not
    // have.
    for (const { uri: path, ...photo } of photos)
      void chatStore.sendCompressFile({ ...photo, path, size: 0, filename: '' })
    // The sends are not awaited: the screen closes at once while they go on in the store.
    navigation.goBack()
  }

  // A photo of 640 by 480 is drawn at a ratio of 1.33; where its sizes give 0 or NaN, it gets a
  // square.
  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <HeaderBar
        navigation={navigation}
        title={translate('IM_Photo')}
        rightIcon={images.icon.plus}
        rightLabel={translate('lang_SelectFromLibrary')}
        onRightPress={() => void add()}
      />
      <ScrollView contentContainerStyle={styles.photos}>
        {photos.map(({ uri, width, height }) => (
          <RemoteImage
            key={uri}
            source={uri}
            resizeMode="contain"
            style={[styles.photo, { aspectRatio: width / height || 1 }]}
          />
        ))}
      </ScrollView>
      <BottomButtonBar title={translate('IM_Send')} disabled={!photos.length} onPress={send} />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  photos: { gap: 12, padding: AppDimens.padding },
  photo: { width: '100%', borderRadius: AppDimens.radius },
})
