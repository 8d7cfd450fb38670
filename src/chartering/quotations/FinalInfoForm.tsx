/*
 * Draws the inputs for the final information and writes each change straight into the
 * AddFinalInfoStore it is given. It neither checks nor sends anything: that is up to the store's
 * owner. The names given to Spot are those that findFault reports, so they have to stay equal.
 */
import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { openChoice } from '@/components/overlay/openChoice'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { AmountRow } from '../common/AmountRow'
import { paymentStatus, paymentStatuses } from '../common/units'
import type { AddFinalInfoStore } from './AddFinalInfoStore'

/** What a charter has come to in the end. */
export const FinalInfoForm = observer(function FinalInfoForm({ store }: { store: AddFinalInfoStore }) {
  const chooseStatus = async () => {
    // One array serves both the labels and the lookup afterwards, so the index that comes back
    // fits it.
    const units = paymentStatuses()
    // With no status chosen yet, findIndex gives -1 and no option is marked.
    const chosen = await openChoice({
      title: translate('CH_paymentStatus'),
      options: units.map(({ label }) => label),
      selected: units.findIndex(({ value }) => value === store.paymentStatus),
    })
    // The choice comes back as an index: 1 takes the second status. Without a choice it becomes
    // -1, units[-1] is undefined, and the empty object leaves value undefined, so the former
    // status stays.
    const { value } = units[chosen ?? -1] ?? {}
    if (value) store.setPaymentStatus(value)
  }
  // The latest date on offer is the present time by the server, so that a phone with a wrong clock
  // doesn't shift the limit. Remarks have no Spot because findFault doesn't ask for them.
  return (
    <Section title={translate('CH_finalAmountInformation')}>
      <Spot at="amount">
        <AmountRow
          required
          label={translate('CH_finalAmount')}
          unit={translate('lang_USD')}
          amount={store.amount}
          onAmount={store.setAmount}
        />
      </Spot>
      <Spot at="paymentStatus">
        <FieldRow
          required
          layout="above"
          frame="line"
          label={translate('CH_paymentStatus')}
          value={paymentStatus(store.paymentStatus)}
          placeholder={translate('CH_Select')}
          onPress={() => void chooseStatus()}
        />
      </Spot>
      <Spot at="deliveryDate">
        <DateRow
          required
          label={translate('CH_actualDeliveredDate')}
          date={store.deliveryDate}
          max={new Date(serverTime())}
          onDate={store.setDeliveryDate}
        />
      </Spot>
      <RemarksBox title={translate('lang_remarks')} value={store.remarks} onChangeText={store.setRemarks} />
      <Spot at="files">
        <DocumentUploadSection
          isBelow
          documentObservable={store.files}
          uploadBtnText={translate('CH_upload_recap_upload_other_documents')}
        />
      </Spot>
    </Section>
  )
})
