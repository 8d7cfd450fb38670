import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalWhite, textSmallWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Overlay } from '@/components/overlay/overlays'
import { CREDIT_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { copyText } from '@/platform/clipboard'
import { openLink } from '@/platform/links'
import { ContactButton } from './ContactButton'

interface BubbleProps {
  /** The top of the button that it points to, in the window, and its width. */
  frame: { pageY: number; width: number }
  close: () => void
}

/** Tells how the credit service is found there, since no link opens a chat with it. */
const CustomerServicePopup = observer(function CustomerServicePopup({ frame, close }: BubbleProps) {
  const { height } = useWindowDimensions()
  return (
    <Pressable style={StyleSheet.absoluteFill} accessible={false} onPress={close}>
      <View style={[styles.bubble, { bottom: height - frame.pageY + ARROW }]}>
        <Text style={textNormalWhite}>{translate('customer_service_care_us')}</Text>
        <Text style={textSmallWhite}>{translate('customer_service_care_us_detais')}</Text>
        <Button
          theme="FLEX"
          title={translate('customer_service_open_wechat')}
          style={styles.open}
          onPress={() => void openLink('weixin://')}
        />
      </View>
      <View style={[styles.arrow, { right: EDGE + frame.width / 2 - ARROW, bottom: height - frame.pageY }]} />
    </Pressable>
  )
})

export const WeChatButton = observer(function WeChatButton() {
  const button = useRef<View>(null)
  const [frame, setFrame] = useState<BubbleProps['frame']>()
  const open = () => {
    void copyText(CREDIT_PHONE)
    button.current?.measure((_x, _y, width, _height, _pageX, pageY) => setFrame({ pageY, width }))
  }
  const close = () => setFrame(undefined)
  return (
    <View ref={button} style={styles.button} collapsable={false}>
      <ContactButton icon={images.icon.icon_wechat} name={translate('CD_wechat')} onPress={open} />
      <Overlay visible={Boolean(frame)} onClose={close}>
        {frame && <CustomerServicePopup frame={frame} close={close} />}
      </Overlay>
    </View>
  )
})

const ARROW = MySize(8)
/** From the button to the side of the page. */
const EDGE = 2 * AppDimens.space_small

const styles = StyleSheet.create({
  button: { flex: 1 },
  bubble: {
    position: 'absolute',
    right: EDGE,
    width: MySize(240),
    gap: AppDimens.space_min,
    padding: AppDimens.space,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
  open: { alignSelf: 'flex-start', minHeight: 32 },
  arrow: {
    position: 'absolute',
    borderWidth: ARROW,
    borderBottomWidth: 0,
    borderColor: AppColors.transparent,
    borderTopColor: AppColors.darkBlue,
  },
})
