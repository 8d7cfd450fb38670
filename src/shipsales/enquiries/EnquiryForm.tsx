import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { TermsStore } from '@/account'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { serverTime } from '@/core/session/serverTime'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { Pair } from '@/kit/form/Pair'
import { DateRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { PriceRangeSection } from '../forms/PriceRangeSection'
import { AddEnquriyStore, type Wanted } from './AddEnquriyStore'
import { VesselLine } from './VesselLine'
import { WishRows } from './WishRows'

const CONTACT: ContactField[] = ['companyName', 'contactName', 'contactNo', 'contactEmail']

/** What a buyer wants, where and when, and for how much. */
export const EnquiryForm = observer(function EnquiryForm({
  navigation,
  title,
  wanted,
  store,
}: {
  navigation: ScreenNavigation
  title: string
  wanted?: Wanted
  /** In place of a new one. */
  store?: AddEnquriyStore
}) {
  const isForOne = Boolean(store || wanted?.id || wanted?.isNew)
  const enquiry = useWritten(() => store ?? new AddEnquriyStore(wanted), {
    // The filters that have led here begin anew with the application.
    alike: isForOne ? undefined : 'vessel wanted',
  })
  const [terms] = useState(() => new TermsStore())
  useRefresh(enquiry.load, onOpen)
  const { id, vessel, from, to } = enquiry
  const today = new Date(serverTime())
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      store={id ? vessel : undefined}
      check={enquiry.check}
      terms={terms}
      foot={<BottomButtonBar title={translate('lang_submit')} onPress={() => enquiry.send(terms)} />}
    >
      {vessel.data ? <VesselLine vessel={vessel.data} /> : <WishRows enquiry={enquiry} />}
      <Section>
        <Spot at="deliveryArea">
          <FieldRow
            required
            layout="above"
            frame="line"
            label={translate('SP_deliver_ship_to')}
            placeholder={translate('SP_please_enter_location')}
            input={{ value: enquiry.deliveryArea, onChangeText: enquiry.setDeliveryArea, maxLength: 100 }}
          />
        </Spot>
      </Section>
      <Spot at="delivery">
        <Section required title={translate('SP_deliver_ship_on')}>
          <Pair>
            <DateRow label={translate('SP_eta_from')} date={from} min={today} onDate={enquiry.setFrom} />
            <DateRow
              label={translate('SP_eta_to')}
              date={to}
              min={from && from > today ? from : today}
              onDate={enquiry.setTo}
            />
          </Pair>
        </Section>
      </Spot>
      <Spot at="budget">
        <PriceRangeSection
          canNegotiate
          range={enquiry.budget}
          title={translate(enquiry.isNew ? 'SP_my_total_budget' : 'SP_myBudget')}
        />
      </Spot>
      <ContactBlock contact={enquiry.contact} rows={CONTACT} />
      <Section>
        <RemarksBox
          title={translate('lang_remarks')}
          placeholder={translate('SP_please_advise_any_other_special_requirements')}
          value={enquiry.remarks}
          onChangeText={enquiry.setRemarks}
        />
      </Section>
    </RecordPage>
  )
})
