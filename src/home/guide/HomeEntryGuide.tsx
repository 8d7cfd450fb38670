/*
 * Lays a one-time hint over the home screen, with a copy of the first entries, a swiping hand and
 * a button. FirstTimeOverlay decides by its name whether to show it and supplies the close
 * function, which the button calls.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { FirstTimeOverlay } from '@/components/overlay/FirstTimeOverlay'
import { translate } from '@/i18n/translate'
import { getBusinesses } from '../businesses'
import { HEADER_HEIGHT } from '../front/HomeHeader'

/** Tells once that the strip with the lines of business goes on to the right. */
export default function HomeEntryGuide() {
  // The name identifies this hint to the overlay, so another name would make it a different hint.
  return (
    <FirstTimeOverlay name="HasShownHomeEntryGuide">{(close) => <Guide close={close} />}</FirstTimeOverlay>
  )
}

/**
 * The safe area and the header height are added up, so the copy of the strip starts right below
 * the header: an inset of 47 and a header of 50 give 97. The copy takes the first four businesses,
 * which share the width equally, and fewer would simply be wider. It cannot be pressed and is
 * hidden from screen readers, which go on to the hint and the button.
 */
const Guide = observer(function Guide({ close }: { close: () => void }) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.guide, { paddingTop: top + HEADER_HEIGHT }]}>
      <View style={styles.strip} aria-hidden>
        {getBusinesses()
          .slice(0, 4)
          .map(({ title, icon, route }) => (
            <View key={route} style={styles.entry}>
              <Picture source={icon} size={MySize(25)} tintColor={AppColors.white} />
              <Text style={styles.title} numberOfLines={1}>
                {translate(title)}
              </Text>
            </View>
          ))}
      </View>
      <Text style={styles.hint}>{translate('HM_HomePage_slide_left_to_view')}</Text>
      <Picture
        source={images.icon.scroll_swipe}
        size={MySize(50)}
        tintColor={AppColors.white}
        style={styles.hand}
      />
      <Touchable style={styles.button} onPress={close}>
        <Text style={styles.buttonText}>{translate('HM_HomePage_got_it')}</Text>
      </Touchable>
    </View>
  )
})

/**
 * The strip has the same height as STRIP_HEIGHT in the front folder, written out again here, so
 * the two have to change together.
 */
const styles = StyleSheet.create({
  guide: { flex: 1, backgroundColor: AppColors.guideBackdrop },
  strip: { flexDirection: 'row', height: MySize(64), backgroundColor: AppColors.darkBlue },
  entry: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
  title: { fontSize: AppDimens.font_size_small, color: AppColors.white },
  hint: {
    margin: MySize(10),
    textAlign: 'right',
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_500,
    color: AppColors.white,
  },
  hand: { alignSelf: 'flex-end', marginRight: MySize(10) },
  button: {
    alignSelf: 'center',
    marginTop: MySize(76),
    paddingHorizontal: 30,
    paddingVertical: 10,
    minHeight: 44,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: AppColors.white,
  },
  buttonText: { fontSize: AppDimens.font_size_middle, color: AppColors.white },
})
