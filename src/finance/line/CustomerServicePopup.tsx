import { observer } from 'mobx-react-lite'
import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalWhite, textSmallWhite } from '@/components/look/CommonStyles'
import { Overlay } from '@/components/overlay/overlays'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'

interface CustomerServicePopupProps {
  visible: boolean
  /** The place in the window that it points to. */
  frame: { pageX: number; pageY: number }
  /** A press on it, or beside it. */
  maskerPress: () => void
  openUrlPress: (address: string) => void
  /** Moves the arrow sideways. */
  arrowStyle?: { marginLeftOffset?: number }
  /** At the right side of the window, wherever it points to. */
  isSNP?: boolean
}

/** From the left of `pageX`, where it is not at the right of the window. */
const placeAt = (pageX: number) =>
  isChinese()
    ? { left: pageX - MySize(75), width: MySize(150), minHeight: MySize(120) }
    : { left: pageX - MySize(160), width: MySize(240), minHeight: MySize(140) }

/** Tells how customer service is found in WeChat, since no link opens a chat with it. */
export const CustomerServicePopup = observer(function CustomerServicePopup({
  visible,
  frame: { pageX, pageY },
  maskerPress,
  openUrlPress,
  arrowStyle: { marginLeftOffset = 0 } = {},
  isSNP = false,
}: CustomerServicePopupProps) {
  const { height } = useWindowDimensions()
  const place = isSNP ? styles.atRight : placeAt(pageX)
  const arrow = isSNP
    ? { right: MySize(15) - marginLeftOffset }
    : { left: place.width - MySize(isChinese() ? 60 : 65) + marginLeftOffset }
  return (
    <Overlay visible={visible} onClose={maskerPress}>
      <Pressable style={StyleSheet.absoluteFill} accessible={false} onPress={maskerPress}>
        <View style={[styles.bubble, place, { bottom: height - pageY + ARROW }]}>
          <Text style={textNormalWhite}>{translate('customer_service_care_us')}</Text>
          <Text style={textSmallWhite}>{translate('customer_service_care_us_detais')}</Text>
          <Button
            theme="FLEX"
            title={translate('customer_service_open_wechat')}
            style={styles.open}
            onPress={() => openUrlPress('weixin://')}
          />
          <View style={[styles.arrow, arrow]} />
        </View>
      </Pressable>
    </Overlay>
  )
})

const ARROW = MySize(8)

const styles = StyleSheet.create({
  bubble: {
    position: 'absolute',
    gap: AppDimens.space_min,
    padding: AppDimens.space,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.darkBlue,
  },
  atRight: { right: MySize(28), width: MySize(240) },
  open: { alignSelf: 'flex-start', minHeight: 32 },
  arrow: {
    position: 'absolute',
    bottom: -ARROW,
    borderWidth: ARROW,
    borderBottomWidth: 0,
    borderColor: AppColors.transparent,
    borderTopColor: AppColors.darkBlue,
  },
})
