import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { DISPLAY_TIME_V1 } from '@/common/dates'
import { ActionBar } from '@/components/buttons/ActionBar'
import type { Check } from '@/components/forms/Check'
import { FieldRow } from '@/components/inputs/FieldRow'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { translate } from '@/i18n/translate'
import { DateRow } from '@/kit/form/rows'
import { FormCheck, Spot } from '@/kit/form/Spot'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import type { BunkerNote, PickupWindow, Waybill } from './reports'

interface FormProps<Report> {
  report: Report
  onSubmitClick(record: object): unknown
}

interface ReportSectionProps extends FormProps<{ check: Check; record: object }> {
  /** A key. */
  title: string
  children: ReactNode
}

const ReportSection = observer(function ReportSection({
  title,
  report,
  onSubmitClick,
  children,
}: ReportSectionProps) {
  const submit = () => (report.check.passes() ? onSubmitClick(report.record) : undefined)
  return (
    <FormCheck value={report.check}>
      <CollapsibleSection title={translate(title)} isForm>
        {children}
        <ActionBar actions={[{ title: translate('lang_submit'), onPress: submit }]} />
      </CollapsibleSection>
    </FormCheck>
  )
})

/** For goods that the seller brings. */
export const WaybillDetailsForm = observer(function WaybillDetailsForm(props: FormProps<Waybill>) {
  const { report } = props
  return (
    <ReportSection {...props} title="lang_deliverydetail">
      <Spot at="date">
        <DateRow
          label={translate('lang_Timeline_Est_Delivery_Date')}
          required
          placeholder={translate('lang_Select_date')}
          min={new Date()}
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
export const PickupWindowForm = observer(function PickupWindowForm(props: FormProps<PickupWindow>) {
  const { report } = props
  const time = { required: true, mode: 'datetime', pattern: DISPLAY_TIME_V1 } as const
  const now = new Date()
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

/** For bunkers. */
export const BdmUploadSection = observer(function BdmUploadSection(props: FormProps<BunkerNote>) {
  const { report } = props
  return (
    <ReportSection {...props} title="lang_Timeline_Upload_Title">
      <Spot at="quantity">
        <FieldRow
          label={translate('Quantity_T')}
          required
          frame="line"
          placeholder="0.000"
          input={{ decimals: 3, value: report.quantity, onChangeText: report.setQuantity }}
        />
      </Spot>
      <Spot at="document">
        <DocumentUploadSection
          documentObservable={report.documents}
          headerTitleText={translate('lang_Timeline_BDM_Upload')}
          required
          hint={translate('createrfq_attachments_supported')}
          uploadBtnText={translate('ME_mybusiness_upload_files')}
        />
      </Spot>
    </ReportSection>
  )
})
