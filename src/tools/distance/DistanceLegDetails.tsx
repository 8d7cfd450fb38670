import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { FixedFormat, MyParseFloat } from '@/common/numbers'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { NumberBox } from '@/components/inputs/NumberBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'
import {
  DEFAULT_LARGE_SPEED,
  DEFAULT_SAMLL_SPEED,
  type DistanceTableStore,
  type RouteLeg,
} from './DistanceTableStore'

interface Props extends RouteLeg {
  /** Of the port that the leg leaves. */
  portIndex: number
  store: DistanceTableStore
}

const Stepper = observer(function Stepper({ speed, portIndex, store }: Props) {
  const knots = MyParseFloat(speed)
  const button = (sign: '−' | '+') => (
    <ImageButton
      icon={sign === '+' ? images.crewing.add : images.crewing.subtract}
      accessibilityLabel={`${translate('snp_speed')} ${sign}`}
      disabled={sign === '+' ? knots >= DEFAULT_LARGE_SPEED : knots <= DEFAULT_SAMLL_SPEED}
      disabledTouch={false}
      hitSlop={8}
      style={styles.button}
      imageStyle={styles.sign}
      onPress={() => store.step(portIndex, sign === '+' ? 0.1 : -0.1)}
    />
  )
  return (
    <View style={styles.stepper}>
      {button('−')}
      <NumberBox
        accessibilityLabel={translate('snp_speed')}
        value={speed}
        decimals={1}
        maxLength={4}
        returnKeyType="done"
        selectTextOnFocus
        onChangeText={(text) => store.speedChange(text, portIndex)}
        onBlur={() => store.formatSpeed(portIndex)}
        style={styles.input}
      />
      {button('+')}
    </View>
  )
})

/** "1 day", "2.5 days". */
export function timeText(time: number | string, unit: 'quotation_text_days' | 'lang_text_hours') {
  const count = FixedFormat(time)
  return count + formFor(count, translate(unit))
}

/** From one port to the next: how far, how long and how fast. */
export const DistanceLegDetails = observer(function DistanceLegDetails(props: Props) {
  const { distance, showDays, spendTime, spendTimeDays, portIndex, store } = props
  const time = showDays ? spendTimeDays : spendTime
  return (
    <View style={styles.leg}>
      <View style={styles.item}>
        <Text style={styles.title}>{translate('tool_text_distance')}</Text>
        <Text style={textNormalBlack}>
          {FixedFormat(distance)}
          {translate('lang_unit_name_nm')}
        </Text>
      </View>
      <Touchable hitSlop={8} style={styles.item} onPress={() => store.changeTimeFormat(portIndex)}>
        <View style={styles.unit}>
          <Text style={styles.title}>{translate(showDays ? 'tools_sea_days' : 'tools_sea_hours')}</Text>
          <Picture source={images.tools.distancel_conversion()} size={14} />
        </View>
        <Text style={textNormalBlack}>
          {time === undefined
            ? EMPTY_PLACEHOLDER
            : timeText(time, showDays ? 'quotation_text_days' : 'lang_text_hours')}
        </Text>
      </Touchable>
      <View>
        <Text style={styles.title}>{translate('snp_speed')}/KTS</Text>
        <Stepper {...props} />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  leg: {
    flexDirection: 'row',
    gap: AppDimens.space_min,
    marginLeft: AppDimens.space_huge,
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_min,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  item: { flex: 1, gap: AppDimens.space_4 },
  title: { ...textSmallGrey, minHeight: MySize(18) },
  unit: { flexDirection: 'row', gap: AppDimens.space_2 },
  stepper: { flexDirection: 'row', alignItems: 'center' },
  button: { width: 28, height: 28 },
  sign: { width: 20, height: 20 },
  input: { width: MySize(40), textAlign: 'center' },
})
