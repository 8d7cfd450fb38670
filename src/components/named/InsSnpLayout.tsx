/*
 * Draws a card with a picture on top and up to five lines of text below, and makes it a link
 * through `wayTo`. The picture comes from `vesselImages`, or else from `icon`; with neither, the
 * frame stays empty at its height. Texts that are missing take no room, so the same card serves
 * for things that have only an icon and a title.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { MyFormatting } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ShadowStyle, textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { translate } from '@/i18n/translate'
import { type Destination, wayTo } from './destination'

export interface InsSnpLayoutProps extends Destination {
  /** Of the picture. */
  height?: number
  icon?: PictureSource
  title?: string
  /** The first one shows. */
  vesselImages?: string | { imagePath: string }[]
  vesselType?: string
  /**
   * 0 counts as unknown and is not shown.
   */
  dwt?: number | string
  builtYear?: number | string
  builtCountry?: string
  /** 0: it is for sale. */
  sellStatus?: number
}

/**
 * Compared strictly, so a card without a `sellStatus` gets no ribbon, although undefined is falsy
 * like 0.
 */
const ON_SALE = 0

/** A vessel, or an insurance, as a card. */
export const InsSnpLayout = observer(function InsSnpLayout({ height = 70, ...props }: InsSnpLayoutProps) {
  const { icon, title, vesselImages, vesselType, dwt, builtYear, builtCountry, sellStatus } = props
  // An empty list gives undefined and an empty string stays falsy, so both fall back to `icon`. In
  // the texts below, the ternaries end in null because a bare 0 or '' from `&&` would land outside
  // a `Text`, which React Native does not allow.
  const picture = Array.isArray(vesselImages) ? vesselImages[0]?.imagePath : vesselImages
  const open = wayTo(props)
  return (
    <Touchable style={styles.card} disabled={!open} onPress={open}>
      <View style={[styles.frame, { height }]}>
        {picture ? (
          <RemoteImage source={picture} style={StyleSheet.absoluteFill} />
        ) : (
          icon !== undefined && <Picture source={icon} contentFit="cover" style={StyleSheet.absoluteFill} />
        )}
        {sellStatus === ON_SALE && <Text style={styles.sale}>{translate('lang_on_sale')}</Text>}
      </View>
      <View style={styles.texts}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        {vesselType ? <Text style={styles.type}>{vesselType}</Text> : null}
        {dwt ? <Text style={textSmallGrey}>{MyFormatting(dwt)} DWT</Text> : null}
        {builtYear ? <Text style={textSmallGrey}>{builtYear}</Text> : null}
        {builtCountry ? <Text style={textSmallGrey}>{builtCountry}</Text> : null}
      </View>
    </Touchable>
  )
})

/**
 * The frame clips the picture and the ribbon, and repeats the card's radius of 8 for its upper
 * corners. Clipping on the card itself would cut off its shadow on iOS. The ribbon is 110 wide and
 * reaches 30 past the right edge, so its middle lies 55 - 30 = 25 inside it; turned by 45 degrees,
 * it crosses the corner and the frame cuts its ends.
 */
const styles = StyleSheet.create({
  card: { ...ShadowStyle, borderRadius: 8, backgroundColor: AppColors.white },
  frame: { overflow: 'hidden', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  texts: { alignItems: 'flex-start', gap: AppDimens.space_4, padding: AppDimens.space_min },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  type: {
    paddingHorizontal: AppDimens.space_4,
    borderRadius: AppDimens.space_4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.baseColor,
    backgroundColor: AppColors.lightBlue,
  },
  sale: {
    position: 'absolute',
    top: 14,
    right: -30,
    width: 110,
    paddingVertical: 2,
    textAlign: 'center',
    fontSize: AppDimens.font_size_min,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
    backgroundColor: AppColors.red,
    transform: [{ rotate: '45deg' }],
  },
})
