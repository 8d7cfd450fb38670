import { observer } from 'mobx-react-lite'
import { formatDay } from '@/common/dates'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { isHidden, statusOf } from './OpenPositionStore'
import type { OpenPosition } from './PositionApi'
import { ShipHead } from './ShipHead'

interface Props {
  position: OpenPosition
  onToggle: () => unknown
  onEdit: () => void
}

export const OpenPositionItem = observer(function OpenPositionItem({ position, onToggle, onEdit }: Props) {
  const { nameOfShip, shipType, countryCode, openPort, openDate } = position
  const status = statusOf(position)
  return (
    <RecordCard
      title={<ShipHead name={nameOfShip} type={shipType} flag={countryCode} />}
      end={
        status && (
          <StatusTag text={translate(status.text)} state={status.value === '1' ? 'underWay' : 'over'} />
        )
      }
      actions={[
        { title: translate(isHidden(position) ? 'Show' : 'Hide'), onPress: onToggle },
        { title: translate('lang_edit'), onPress: onEdit },
      ]}
    >
      <InfoRows
        rows={[
          { icon: images.icon.anchor, leftText: translate('Open_Port'), rightText: openPort },
          {
            icon: images.icon.calendar,
            leftText: translate('Open_Date'),
            rightText: formatDay(openDate),
          },
          {
            icon: isHidden(position) ? images.icon.crossedEye : images.icon.eye,
            leftText: translate('ME_mybusiness_OpenPosition_hidden'),
            rightText: translate(isHidden(position) ? 'lang_Yes' : 'lang_No'),
          },
        ]}
      />
    </RecordCard>
  )
})
