import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { StatusTag } from '@/kit/record/StatusTag'
import type { ServiceOrder } from '../orders/records'
import { statusTag } from '../orders/statusTag'
import { CallContact, ServicePortField, StayFields, VesselField } from './CallFields'
import type { RequestBase } from './RequestBase'
import { RequestFiles, RequestRemarks } from './RequestFields'
import { ServiceLines } from './ServiceLines'

interface RequestEditProps {
  request: RequestBase
  navigation: ScreenNavigation
  /** What only some services ask for. */
  children?(order: ServiceOrder): ReactNode
}

/** A request that nobody has answered yet, to be sent once more. */
export const RequestEdit = observer(function RequestEdit({
  request,
  navigation,
  children,
}: RequestEditProps) {
  const { call, check, order } = request
  useRefresh(request.load, onOpen)
  return (
    <RecordPage
      title={translate('MS_request_form')}
      navigation={navigation}
      store={order}
      check={check}
      foot={<BottomButtonBar title={translate('MS_submit_rfq')} onPress={() => request.send()} />}
    >
      {(sent) => (
        <>
          <Section title={translate('MS_cateogory')} end={<StatusTag {...statusTag(sent.status)} />}>
            <ServiceLines lines={sent.details.serviceInfos} />
          </Section>
          <Section>
            <ServicePortField call={call} />
            <VesselField call={call} />
            <StayFields call={call} />
          </Section>
          {children?.(sent)}
          <CallContact call={call} />
          <RequestFiles request={request} />
          <RequestRemarks request={request} />
        </>
      )}
    </RecordPage>
  )
})
