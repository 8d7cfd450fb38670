/*
 * Lays out one page for two cases, which it tells apart by whether the request has an `rfqId`.
 * Without one, the page depends on the offered services and shows the terms; with one, it depends
 * on the loaded order and puts the service's name and status above the fields. Both cases send by
 * the same `request.send`, with the same terms store.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { TermsStore } from '@/account'
import { BottomButton } from '@/components/buttons/BottomButton'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { useNothingLeft } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { StatusTag } from '@/kit/record/StatusTag'
import { statusTag } from '../orders/statusTag'
import type { RequestBase } from '../request/RequestBase'
import type { ServiceChoice } from './ServiceChoice'

interface SpecialFormPageProps {
  form: { choice: ServiceChoice; request: RequestBase }
  navigation: ScreenNavigation
  children: ReactNode
}

/** A new request, or one that nobody has answered yet, below the service that it is for. Guests may send it too. */
export const SpecialFormPage = observer(function SpecialFormPage({
  form: { choice, request },
  navigation,
  children,
}: SpecialFormPageProps) {
  // The initializer runs on the first render alone, so later renders keep the same store.
  const [terms] = useState(() => new TermsStore())
  const { rfqId, order, check } = request
  // Loads just the store that the page below is given. This hook and the next stand before the
  // early return, so that they run in the same order in both cases.
  useRefresh(rfqId ? request.load : choice.offered.load, onOpen)
  useNothingLeft(request.isSettled)
  const page = { title: translate(rfqId ? 'MS_orderDetail' : 'MS_request_form'), navigation, check }
  const send = () => request.send(terms)
  if (!rfqId)
    return (
      <RecordPage
        {...page}
        store={choice.offered}
        terms={terms}
        foot={<BottomButton title={translate('MS_submit_rfq')} onPress={send} />}
      >
        {children}
      </RecordPage>
    )
  // The children are a function here, because the heading needs the order's data. An order without
  // services gives a section without a title.
  return (
    <RecordPage
      {...page}
      store={order}
      foot={<BottomButton title={translate('lang_Confirm')} onPress={send} />}
    >
      {({ status, details }) => (
        <>
          <Section
            title={details.serviceInfos[0]?.serviceName}
            end={<StatusTag {...statusTag(status)} />}
            padded
          />
          {children}
        </>
      )}
    </RecordPage>
  )
})
