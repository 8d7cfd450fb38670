/*
 * Lays the activities as rotating banners over a backdrop. The overlay, the backdrop, the close
 * button and a pressed banner all report through the same onClose. The component has no state of
 * its own, so it stays open until its parent sets visible to false.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { BannerView } from '@/components/banners/BannerView'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Backdrop } from '@/components/overlay/Backdrop'
import { Overlay } from '@/components/overlay/overlays'
import type { Banner } from '@/core/api/banners'
import { translate } from '@/i18n/translate'
import { openBanner } from '../front/openBanner'
import type { Activity } from '../HomeApi'

interface Props {
  visible: boolean
  activities: Activity[]
  onClose: () => void
}

/** What is going on at the operator, as banners in the middle of the screen. */
export const ActivityModal = observer(function ActivityModal({ visible, activities, onClose }: Props) {
  // Closing comes first, so that the parent can take the overlay away before the banner's target
  // opens. The opening is not awaited.
  const open = (banner: Banner) => {
    onClose()
    void openBanner(banner)
  }
  // The room fills the screen above the backdrop. With box-none it takes no touches itself, so a
  // tap beside the banner still reaches the backdrop and closes.
  return (
    <Overlay visible={visible} onClose={onClose}>
      <Backdrop onPress={onClose} />
      <View style={styles.room} pointerEvents="box-none">
        <BannerView
          hideTitle
          source={activities}
          width={MySize(300)}
          height={MySize(380)}
          autoplayTimeout={5000}
          style={styles.box}
          onPress={open}
        />
        <ImageButton
          icon={images.icon.close_w}
          accessibilityLabel={translate('Close')}
          style={styles.close}
          onPress={onClose}
        />
      </View>
    </Overlay>
  )
})

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: MySize(20) },
  box: { borderRadius: MySize(12), overflow: 'hidden' },
  close: { borderWidth: 1, borderColor: AppColors.white, borderRadius: 22 },
})
