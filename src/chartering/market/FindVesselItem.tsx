import { observer } from 'mobx-react-lite'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { chatAboutVessel, hasPartner } from '../common/dealChat'
import type { OpenVessel } from '../records'
import { CardTitle } from './CardTitle'
import { vesselRows, vesselTitle } from './marketTexts'
import { isOwnVessel } from './posting'
import { UpdatedAgo } from './UpdatedAgo'

/** A vessel on the market. A press opens its page. */
export const FindVesselItem = observer(function FindVesselItem({ item }: { item: OpenVessel }) {
  return (
    <RecordCard
      title={<CardTitle text={vesselTitle(item)} flag={item.vesselFlagCode2d} />}
      end={<UpdatedAgo time={item.updateDate} />}
      actions={[
        !isOwnVessel(item) &&
          hasPartner(item, item.createUserId) && {
            title: translate('lang_chat'),
            unread: item.chatUnread,
            onPress: () => chatAboutVessel(item),
          },
      ]}
      onPress={() => NavigationService.navigate('FindVesselDetail', { id: item.id })}
    >
      <DetailRows rows={vesselRows(item)} />
    </RecordCard>
  )
})
