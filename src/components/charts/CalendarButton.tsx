import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { CalendarsList } from './CalendarsList'
import type { MarketIndexChartStore } from './MarketIndexChartStore'
import { PickerButton } from './PickerButton'
import { periodText } from './period'

/** The period of a chart, and the way to another one. */
export const CalendarButton = observer(function CalendarButton({
  store,
  isWide,
}: {
  store: MarketIndexChartStore
  isWide?: boolean
}) {
  const choose = () =>
    openSheet(
      (close) => (
        <CalendarsList
          period={store.period}
          onChoose={(period) => {
            close()
            void store.setPeriod(period)
          }}
        />
      ),
      { title: translate('cash_account_topup_label3'), top: 80 },
    )
  return (
    <PickerButton
      text={periodText(store.period)}
      icon={images.icon.calendar}
      isWide={isWide}
      onPress={choose}
    />
  )
})
