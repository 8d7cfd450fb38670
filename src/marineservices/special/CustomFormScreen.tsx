/*
 * Lays out the form for a service described in free text, with the words first and the port,
 * contact, vessel and stay after them. The fields write into the `request` of one
 * `CustomServiceStore`, and `SpecialFormPage` gets that same store. A missing description is
 * reported by the store at `needs`, the name of the `Spot` around the remarks, so the two must
 * stay the same.
 */
import { observer } from 'mobx-react-lite'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { OrderParams } from '../orders/records'
import { CallContact, ServicePortField, StayFields, VesselField } from '../request/CallFields'
import { RequestFiles, RequestRemarks } from '../request/RequestFields'
import { CustomServiceStore } from './CustomServiceStore'
import { SpecialFormPage } from './SpecialFormPage'

/** What is needed, in the user's own words. With `rfqId` it changes what was sent. */
export default observer(function CustomFormScreen({
  navigation,
  route,
}: ScreenProps<Partial<OrderParams> | undefined>) {
  // Opened without params, `rfqId` is undefined and the store starts a new request.
  const form = useWritten(() => new CustomServiceStore(route.params?.rfqId))
  const { request } = form
  return (
    <SpecialFormPage form={form} navigation={navigation}>
      <Spot at="needs">
        <RequestRemarks
          request={request}
          isRequired
          title={translate('MS_Service_required_and_details')}
          placeholder={translate('MS_please_tell_us_your_needs')}
        />
      </Spot>
      <RequestFiles request={request} />
      <Section>
        <ServicePortField call={request.call} />
      </Section>
      <CallContact call={request.call} />
      <Section>
        <VesselField call={request.call} />
        <StayFields call={request.call} />
      </Section>
    </SpecialFormPage>
  )
})
