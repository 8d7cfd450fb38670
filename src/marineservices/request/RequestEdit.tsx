import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { useNothingLeft } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { StatusTag } from '@/kit/record/StatusTag'
import { partsOf } from '../orders/page/parts'
import type { ServiceOrder } from '../orders/records'
import { statusTag } from '../orders/statusTag'
import { CallContact, ServicePortField, StayFields, VesselField } from './CallFields'
import type { RequestBase } from './RequestBase'
import { RequestFiles, RequestRemarks } from './RequestFields'
import { ServiceLines } from './ServiceLines'

interface RequestEditProps {
  request: RequestBase
  navigation: ScreenNavigation
  /** Key of the title. */
  title?: string
  /** Key of the text of the button that sends it. */
  button?: string
  /** What only some services ask for. */
  children?(order: ServiceOrder): ReactNode
}

/** A request that nobody has answered yet, to be sent once more. */
export const RequestEdit = observer(function RequestEdit({
  request,
  navigation,
  title = 'MS_request_form',
  button = 'MS_submit_rfq',
  children,
}: RequestEditProps) {
  const { call, check, order } = request
  useRefresh(request.load, onOpen)
  useNothingLeft(request.isSettled)
  return (
    <RecordPage
      title={translate(title)}
      navigation={navigation}
      store={order}
      check={check}
      foot={<BottomButtonBar title={translate(button)} onPress={() => request.send()} />}
    >
      {(sent) => (
        <>
          <Section title={translate('MS_cateogory')} end={<StatusTag {...statusTag(sent.status)} />}>
            <ServiceLines lines={sent.details.serviceInfos} />
          </Section>
          <Section>
            <ServicePortField call={call} />
            <VesselField call={call} />
            {partsOf(sent).asks.includes('eta') && <StayFields call={call} />}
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
