import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppDimens } from '@/components/look/AppDimens'
import { logSelectItemEvent } from '@/core/analytics/analytics'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { CharterTypeTag } from '../common/CharterTypeTag'
import { chatAboutCargo, hasPartner } from '../common/dealChat'
import { enquiryRows, isTimeCharter, numberedRows } from '../common/dealRows'
import { RouteLine } from '../common/RouteLine'
import type { CargoEnquiry } from '../records'
import { CardTitle } from './CardTitle'
import { cargoTitle } from './marketTexts'
import { mayOffer, offerForCargo } from './offerForCargo'
import { isOwnCargo } from './posting'
import { isRecommended, RecommendedTag } from './RecommendedTag'
import { UpdatedAgo } from './UpdatedAgo'

interface FindCargoItemProps {
  item: CargoEnquiry
  /** The own vessel for which it was found. */
  vesselId?: string
  /** Shows its number and its day. */
  isNumbered?: boolean
}

/** A cargo on the market, or a vessel that is wanted for hire. A press opens its page. */
export const FindCargoItem = observer(function FindCargoItem({
  item,
  vesselId,
  isNumbered,
}: FindCargoItemProps) {
  const isTC = isTimeCharter(item)
  const rows = isNumbered ? numberedRows(item) : enquiryRows(item)
  const known = rows.filter(({ rightText }) => rightText && rightText !== EMPTY_PLACEHOLDER)
  const offer = () => {
    const items = [{ item_id: item.enquiryNo, item_name: (isTC ? item.shipType : item.cargoName) ?? '' }]
    if (vesselId) void logSelectItemEvent({ item_list_name: 'Cargos For You', item_list_id: vesselId, items })
    return offerForCargo(item)
  }
  return (
    <RecordCard
      title={
        <CardTitle
          text={cargoTitle(item)}
          flag={isTC ? item.deliveryPort?.countryCode2d : undefined}
          tag={<CharterTypeTag isTC={isTC} />}
        />
      }
      end={
        item.enquiryType === 'INVITED' ? (
          <StatusTag text={translate('CH_invited')} isUrgent />
        ) : (
          <UpdatedAgo time={item.updateDate} />
        )
      }
      actions={[
        !isOwnCargo(item) &&
          hasPartner(item, item.enquiryUserId) && {
            title: translate('lang_chat'),
            unread: item.chatUnread,
            onPress: () => chatAboutCargo(item),
          },
        mayOffer(item) && { title: translate('CH_make_offer'), onPress: offer },
      ]}
      onPress={() => NavigationService.navigate('FindCargoDetail', { enquiryId: item.enquiryId })}
    >
      <View style={styles.content}>
        {(isRecommended(item) || item.offered) && (
          <View style={styles.tags}>
            {isRecommended(item) && <RecommendedTag />}
            {item.offered && <StatusTag text={translate('CH_offered')} />}
          </View>
        )}
        {!isTC && <RouteLine from={item.loadingPort} to={item.dischargingPort} />}
        <View>
          <InfoRows rows={known} />
        </View>
      </View>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  content: { gap: AppDimens.space_4 },
  tags: { flexDirection: 'row', gap: AppDimens.space_min },
})
