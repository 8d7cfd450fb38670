/*
 * Opens a bubble with one button above the point of a long press, over a clear backdrop that
 * closes it. The bubble is kept off the left, right and top edges, and its pointer is shifted to
 * aim at the press all the same. The button leads to the enquiry form with the port filled in.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import type { Place } from '@/components/charts/MarketIndexChart'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Backdrop } from '@/components/overlay/Backdrop'
import { overlays } from '@/components/overlay/overlays'
import type { Port } from '@/core/api/ports'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

const WIDTH = MySize(220)
const HEIGHT = 44
/**
 * Half the pointer's width and all of its height, and also the least distance from the screen's
 * edges.
 */
const POINTER = 8

/** Beside the port that was pressed for long: an enquiry for just that one. */
export function openEnquiryBubble(navigation: ScreenNavigation, port: Partial<Port>, { x, y }: Place) {
  // Centred on the press unless an edge is too near. With a screen of 390 and a bubble of 220, a
  // press at 300 would start at 190 but gets 390 - 220 - 8 = 162. The pointer's margin is then 300
  // - 162 - 8 = 130, which puts its tip at 162 + 130 + 8 = 300, under the finger.
  const left = Math.max(POINTER, Math.min(x - WIDTH / 2, AppDimens.width - WIDTH - POINTER))
  const enquire = () => {
    // A price names its port by `portName`, the picker by `display`.
    const display = port.display || port.portName
    // Each name fills in for the other, so the form finds one under either field.
    navigation.navigate('BunkeringAddEnquiry', {
      port: { ...port, display, portName: port.portName || display },
    })
  }
  overlays.open((close) => (
    <>
      <Backdrop style={styles.clear} onPress={close} />
      <View style={[styles.bubble, { left, top: Math.max(POINTER, y - HEIGHT - 3 * POINTER) }]}>
        <Button
          title={translate('BU_send_enquiry_in_this_port')}
          titleStyle={styles.title}
          style={styles.button}
          onPress={() => {
            // Closed first, so that the bubble does not stay open over the form.
            close()
            enquire()
          }}
        />
        <View style={[styles.pointer, { marginLeft: Math.min(WIDTH - 3 * POINTER, x - left - POINTER) }]} />
      </View>
    </>
  ))
}

/**
 * `pointer` has no width of its own: its top border, between two transparent side borders, narrows
 * downwards to a triangle.
 */
const styles = StyleSheet.create({
  clear: { backgroundColor: AppColors.transparent },
  bubble: { position: 'absolute', width: WIDTH },
  button: { minHeight: HEIGHT, borderRadius: AppDimens.space_min },
  title: { fontSize: AppDimens.font_size_normal },
  pointer: {
    width: 0,
    borderTopWidth: POINTER,
    borderLeftWidth: POINTER,
    borderRightWidth: POINTER,
    borderTopColor: AppColors.baseColor,
    borderLeftColor: AppColors.transparent,
    borderRightColor: AppColors.transparent,
  },
})
