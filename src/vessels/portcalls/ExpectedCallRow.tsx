/*
 * Draws one expected ship as a card: who it is, what kind and size, and from where and when it
 * comes. The days left are worked out anew at each render from eta and the server's time, and go
 * to DaysBadge only while they are above zero. A press is merely reported, so the list decides
 * what opens.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { FlagView } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { UTCOffsetStore } from '../ais/UTCOffsetStore'
import { typeName } from '../details/VesselHeading'
import type { ExpectedCall } from '../records'
import { DaysBadge } from './DaysBadge'

/**
 * In milliseconds, so eta and serverTime() both have to be in milliseconds too.
 */
const DAY = 86_400_000

interface ExpectedCallRowProps {
  call: ExpectedCall
  onPress(): void
}

/** A ship that a port expects. */
export const ExpectedCallRow = observer(function ExpectedCallRow({ call, onPress }: ExpectedCallRowProps) {
  const { vesselName, vesselType, countryCode, dwt, fromPortName, eta } = call
  // Rounded to a tenth of a day: 36 hours give 1.5, then 15, then 1.5 again. Less than 72 minutes
  // rounds to 0, and a time that has passed is negative; neither shows a badge.
  const days = Math.round(((eta - serverTime()) / DAY) * 10) / 10
  // A dwt that is missing or 0 stays falsy, so the filter below drops it together with its
  // separator dot.
  const size = dwt && `${formatCurrency(dwt, 0)} ${translate('lang_DWT_unit')}`
  return (
    <Touchable style={styles.card} onPress={onPress}>
      <View style={styles.line}>
        <FlagView code={countryCode} size={24} />
        <Text numberOfLines={1} style={styles.name}>
          {vesselName}
        </Text>
        {days > 0 && <DaysBadge label={translate('TL_PortCalls_Arrives_in')} days={days} />}
      </View>
      <Text numberOfLines={1} style={textSmallGrey}>
        {[typeName(vesselType), size].filter(Boolean).join(' · ')}
      </Text>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.from}>
          {fromPortName}
        </Text>
        <Picture source={images.icon.arrow_right_grey} size={14} />
        <Text style={textSmallBlack}>{UTCOffsetStore.getUTCTime(eta)}</Text>
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  card: {
    gap: AppDimens.space_4,
    marginHorizontal: AppDimens.space_small,
    marginBottom: AppDimens.space_least,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  name: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  from: { ...textSmallGrey, flexShrink: 1 },
})
