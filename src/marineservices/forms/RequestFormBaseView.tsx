import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import type { ContactField } from '@/kit/form/ContactBlock'
import { Section } from '@/kit/page/Section'
import { CallContact, ServicePortField, StayFields, VesselField } from '../request/CallFields'
import type { RequestBase } from '../request/RequestBase'
import { RequestRemarks } from '../request/RequestFields'
import { portRow, RequestToRead, stayRows } from './RequestToRead'

export const CONTACT_ROWS: ContactField[] = ['companyName', 'contactName', 'contactNo', 'contactEmail']

interface RequestFormBaseProps {
  request: RequestBase
  /** false: to read. */
  editable?: boolean
}

/** A surveyor for a vessel in port: who asks, where, when and for how long. */
export const RequestFormBaseView = observer(function RequestFormBaseView({
  request,
  editable = true,
}: RequestFormBaseProps) {
  const title = translate('MS_requirements')
  if (!editable)
    return <RequestToRead request={request} title={title} rows={[portRow(request), ...stayRows(request)]} />
  const { call } = request
  return (
    <>
      <Section>
        <VesselField call={call} />
      </Section>
      <CallContact call={call} rows={CONTACT_ROWS} />
      <Section>
        <ServicePortField call={call} />
        <StayFields call={call} />
      </Section>
      <RequestRemarks request={request} title={title} placeholder={translate('MS_arrange_for_surveyor')} />
    </>
  )
})
