/*
 * Shows the flag and name of the port whose services are listed, and opens the port picker when
 * pressed. It hands nothing back to its parent: the picked port goes through `chooseServicePort`
 * into `MarineServicePortStore`, and the chip redraws because it observes that store.
 */
import { observer } from 'mobx-react-lite'
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { chooseServicePort } from './chooseServicePort'
import { MarineServicePortStore, nameOfPort } from './servicePort'

interface ServicePortChipProps {
  /** On a dark ground. */
  light?: boolean
  /**
   * Comes after the chip's own style and so wins over it.
   */
  style?: StyleProp<ViewStyle>
}

/** For which port services are shown, and the way to another. */
export const ServicePortChip = observer(function ServicePortChip({ light, style }: ServicePortChipProps) {
  // Has to be read during render to be observed. Before a port is chosen it is Singapore, so there
  // is a flag and a name from the start.
  const { selectPort } = MarineServicePortStore
  // Takes `display` first, then the translated name if the port is Singapore, then `portName` as
  // it stands.
  const portName = nameOfPort(selectPort)
  return (
    <Touchable
      accessibilityLabel={`${translate('lang_Port')} ${portName}`}
      hitSlop={6}
      style={[styles.chip, style]}
      onPress={() => void chooseServicePort()}
    >
      <CountryFlag code={selectPort.countryCode} style={styles.flag} />
      <Text numberOfLines={1} style={[styles.name, light && styles.white]}>
        {portName}
      </Text>
      <Picture source={images.icon.arrow_down} size={14} style={light && styles.arrow} />
    </Touchable>
  )
})

/**
 * Both chip and name may shrink, so a long name is cut to one line beside a flag and arrow of
 * fixed size. The height of 32 and a `hitSlop` of 6 above and below make 44 to touch.
 */
const styles = StyleSheet.create({
  chip: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6, minHeight: 32 },
  flag: { width: 20, height: 14 },
  name: { ...textNormalBlack, flexShrink: 1 },
  white: { color: AppColors.white },
  arrow: { tintColor: AppColors.white },
})
