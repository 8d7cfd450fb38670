import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format, longFormatUTC } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import type { Action } from '@/components/buttons/ActionBar'
import { FlagView } from '@/components/display/CountryFlag'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { CharterTypeTag } from '../common/CharterTypeTag'
import { isTimeCharter, type Laycan, laycanOf } from '../common/dealRows'
import { RouteLine } from '../common/RouteLine'
import { getType, isCancelledType } from '../common/terms'
import { type CardTurn, WAITS } from '../deal/turns'
import { CargoStatus, type CargoTerms, type CharterStatus } from '../records'

export interface DealCardProps {
  deal: CargoTerms & Laycan & { enquiryNo: string; enquiryDate?: number; readNew?: number }
  status?: CharterStatus
  turn: CardTurn
  /** "--" where there is none. */
  cargoName?: string
  /** What its date is called. Without a name, there is none. */
  dated?: string
  rows: readonly DetailRow[]
  /** Before the main one. */
  other?: Action | false
}

const DONE: readonly (CharterStatus | undefined)[] = [CargoStatus.STATUS_FIXED, CargoStatus.STATUS_DELIVERED]
const stateOf = (status?: CharterStatus) =>
  isCancelledType(status) ? 'over' : DONE.includes(status) ? 'done' : 'underWay'

/** "Cancelled Date". Lists do not say when a charter was delivered. */
export const closingDate = (status?: CharterStatus) =>
  isCancelledType(status) ? [getType(status), translate('CH_Date')].join(isChinese() ? '' : ' ') : undefined

/** A charter deal in the lists of either side: what it is about, whose turn it is, and the next step as its button. */
export const DealCard = observer(function DealCard({
  deal,
  status,
  turn,
  cargoName,
  dated,
  rows,
  other,
}: DealCardProps) {
  const isTC = isTimeCharter(deal)
  const { link, button, waitsFor, until } = turn
  const isMine = waitsFor === 'reader'
  const open = () => NavigationService.open(link)
  return (
    <RecordCard
      title={
        <View style={styles.title}>
          <CharterTypeTag isTC={isTC} />
          {isTC && deal.deliveryPort?.countryCode2d && (
            <FlagView code={deal.deliveryPort.countryCode2d} style={styles.flag} />
          )}
          <Text numberOfLines={1} style={styles.name}>
            {(isTC ? deal.deliveryPort?.portName : cargoName) || EMPTY_PLACEHOLDER}
          </Text>
          {Boolean(deal.readNew) && <Picture source={images.icon.icon_new} style={styles.new} />}
        </View>
      }
      end={<StatusTag text={getType(status)} state={stateOf(status)} />}
      actions={[other, { title: button, onPress: open }]}
      onPress={open}
    >
      {waitsFor && <Text style={[styles.turn, isMine && styles.mine]}>{translate(WAITS[waitsFor])}</Text>}
      {!isTC && (
        <View style={styles.route}>
          <RouteLine from={deal.loadingPort} to={deal.dischargingPort ?? {}} />
        </View>
      )}
      <InfoRows
        rows={[
          until && {
            leftText: `${translate('lang_Valid_Till')} (GMT)`,
            rightText: longFormatUTC(until),
            rightTextStyle: styles.mine,
          },
          { leftText: translate(isTC ? 'CH_deliveryLaycan_tc' : 'CH_Laycan'), rightText: laycanOf(deal) },
          { leftText: translate('CH_Enquiry_id'), rightText: deal.enquiryNo },
          dated && { leftText: dated, rightText: format(deal.enquiryDate, DISPLAY_TIME_V1) },
          ...rows,
        ]}
      />
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: AppDimens.space_6 },
  name: { ...cardTitle, flexShrink: 1 },
  new: { width: 28, height: 14 },
  flag: { width: 20, height: 15 },
  route: { marginBottom: AppDimens.space_4 },
  turn: {
    marginBottom: AppDimens.space_4,
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.labelColor,
  },
  mine: { color: AppColors.red },
})
