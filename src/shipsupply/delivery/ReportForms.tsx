import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V1 } from '@/common/dates'
import { FieldRow } from '@/components/inputs/FieldRow'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { type ReportFormProps, ReportSection } from '@/rfq/trade'
import type { PickupWindow, Waybill } from './reports'

/** For goods that the seller brings. */
export const WaybillDetailsForm = observer(function WaybillDetailsForm(props: ReportFormProps<Waybill>) {
  const { report } = props
  return (
    <ReportSection {...props} title="lang_deliverydetail">
      <Spot at="date">
        <DateRow
          label={translate('lang_Timeline_Est_Delivery_Date')}
          required
          placeholder={translate('lang_Select_date')}
          min={new Date(serverTime())}
          date={report.estDeliveryDate}
          onDate={(estDeliveryDate) => report.set({ estDeliveryDate })}
        />
      </Spot>
      <Spot at="number">
        <FieldRow
          label={translate('Way_Bill_No')}
          required
          frame="line"
          placeholder={translate('Ref_No_Tracking_No')}
          input={{
            value: report.airwayBillNumber,
            onChangeText: (airwayBillNumber) => report.set({ airwayBillNumber }),
          }}
        />
      </Spot>
      <Spot at="company">
        <FieldRow
          label={translate('lang_Timeline_Delivery_Company')}
          required
          frame="line"
          placeholder={translate('Note_Delivery_Company')}
          input={{ value: report.desc, onChangeText: (desc) => report.set({ desc }) }}
        />
      </Spot>
    </ReportSection>
  )
})

/** For goods that the platform's own logistics bring. */
export const PickupWindowForm = observer(function PickupWindowForm(props: ReportFormProps<PickupWindow>) {
  const { report } = props
  const time = { required: true, mode: 'datetime', pattern: DISPLAY_TIME_V1 } as const
  const now = new Date(serverTime())
  return (
    <ReportSection {...props} title="Pickup_Window">
      <Spot at="from">
        <DateRow
          {...time}
          label={translate('ME_mybusiness_TimelinePage_PickupFrom_label')}
          min={now}
          date={report.from}
          onDate={report.setFrom}
        />
      </Spot>
      <Spot at="to">
        <DateRow
          {...time}
          label={translate('ME_mybusiness_TimelinePage_PickupTo_label')}
          min={report.earliestEnd}
          date={report.to}
          onDate={report.setTo}
        />
      </Spot>
    </ReportSection>
  )
})
