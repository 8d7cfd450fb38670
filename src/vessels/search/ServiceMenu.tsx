/*
 * Shows a button over the map that opens a small menu of services. The guide list is loaded on
 * opening and matched against the services known to the map; a press on the button measures where
 * it stands and places the menu below it. A press on a service closes the menu, logs the tap and
 * opens the route of that service.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { ShadowStyle, textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Loaded } from '@/components/page/Loaded'
import { AnalyticsModuleName, logTapButtonEvent } from '@/core/analytics/analytics'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { FadeModal } from '../ais/FadeModal'
import { MapDataApi } from '../MapDataApi'
import { type MapService, servicesOnMap } from './services'

interface ServiceMenuProps {
  style?: StyleProp<ViewStyle>
  /** The menu covers the map. */
  onOpen(): void
}

/** What else the operator offers to whoever looks at ships. */
export const ServiceMenu = observer(function ServiceMenu({ style, onOpen: open }: ServiceMenuProps) {
  // Kept in state, so that one loader with its status and data lasts as long as the button.
  const [guide] = useState(() => new Loaded(MapDataApi.getGuideList))
  // Place and visibility in one: undefined means that the menu is closed, a number is its distance
  // from the top.
  const [top, setTop] = useState<number>()
  const button = useRef<View>(null)
  useRefresh(() => guide.load('VS'), onOpen)

  // Keeps the order of the guide and drops what the map does not know, since flatMap flattens the
  // empty array away. Of the types A, X and B, with only A and B known, the services A and B
  // remain.
  const offered = (guide.data ?? []).flatMap(
    ({ buType }) => servicesOnMap().find(({ code }) => code === buType) ?? [],
  )
  // Before the list has loaded the button stays, so that a press can load it again; it goes only
  // once it is certain that there is nothing to offer.
  if (guide.hasLoaded && offered.length === 0) return null

  const show = async () => {
    if (!guide.hasLoaded) {
      // The key names this one opened page, so the same screen opened a second time counts as
      // another page.
      const screen = NavigationService.getCurrentRoute()?.key
      await guide.load('VS')
      if (guide.status === 'failed') Toast.fail(guide.errorMessage)
      // The button may be gone by then, and its user on another page.
      if (!guide.data?.length || NavigationService.getCurrentRoute()?.key !== screen) return
    }
    // Whoever holds the map clears it before the menu appears; the vessel search hides its sheet
    // and its chosen ship here.
    open()
    // The inner top is the button's distance from the top of the page, not the state above. A
    // button at 60 with a height of 50 puts the menu at 110 plus the scaled gap of 10. Without a
    // mounted button nothing is measured, and the menu stays closed.
    button.current?.measure((_x, _y, _width, height, _pageX, top) => setTop(top + height + MySize(10)))
  }
  const choose = ({ code, route, params }: MapService) => {
    // The menu closes before the route opens, or it would still stand open when the user comes
    // back.
    setTop(undefined)
    void logTapButtonEvent({
      buttonName: 'vesselSearchMapService',
      screenClass: 'VS',
      moduleName: AnalyticsModuleName.RiverDiversion,
      itemId: code,
    })
    NavigationService.openByName(route, params)
  }
  return (
    <View ref={button} style={style}>
      <Touchable style={styles.button} onPress={() => void show()}>
        <Picture source={images.tools.service_box()} size={MySize(24)} />
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.name}>
          {translate('supplier_service')}
        </Text>
      </Touchable>
      <FadeModal modalVisible={top !== undefined} dismisCallBack={() => setTop(undefined)}>
        <View style={[styles.menu, { top }]}>
          {offered.map((service) => (
            <Touchable key={service.code} style={styles.service} onPress={() => choose(service)}>
              <Text numberOfLines={2} style={styles.title}>
                {translate(service.title)}
              </Text>
            </Touchable>
          ))}
        </View>
      </FadeModal>
    </View>
  )
})

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MySize(50),
    height: MySize(50),
    padding: AppDimens.space_2,
    borderRadius: 8,
    backgroundColor: AppColors.white,
    ...ShadowStyle,
  },
  name: { ...textSmallBlack, fontSize: AppDimens.font_size_min },
  menu: {
    position: 'absolute',
    right: MySize(15),
    width: MySize(123),
    gap: MySize(5),
    padding: MySize(5),
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
    ...ShadowStyle,
  },
  service: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: MySize(40),
    padding: AppDimens.space_4,
    borderRadius: 6,
    backgroundColor: AppColors.white,
  },
  title: { ...textSmallBlack, textAlign: 'center' },
})
