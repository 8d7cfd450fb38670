import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { readTime } from '@/common/dates'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Tabs } from '@/components/display/Tabs'
import { keyOf } from '@/components/forms/Widget'
import { QuotationDisplayStatus } from '@/core/api/rfq'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { lastUnanswered, thingInFront } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { sumOfSaid } from '@/kit/sending/asRead'
import { sendForm } from '@/kit/sending/sent'
import { DetailsHeaderCard } from '../details/DetailsHeaderCard'
import type { DetailsStore } from '../details/DetailsStore'
import type { QuotationEditStore } from './edit/QuotationEditStore'
import { QuotationGroups } from './groups/QuotationGroups'
import { fieldsIn } from './groups/records'
import { QuotationAgreement } from './QuotationAgreement'

export interface QuotationBodyProps {
  store: DetailsStore
  /** Makes it a form. */
  editStore?: QuotationEditStore
  navigation: ScreenNavigation
}

const askToAgree = () => Toast.info(translate('ME_mybusiness_QuotationPage_Toast_fail'))

/** A quotation: sellers write, read and revise theirs, buyers read and accept one. */
export const QuotationBody = observer(function QuotationBody({
  store,
  editStore,
  navigation,
}: QuotationBodyProps) {
  const { trade, line, side, rfqId, rfqNo, quotationId } = store
  const [selected, select] = useState(0)
  const load = () => {
    // What a quotation answers has to be known before it is sent.
    if (editStore && !store.rfq.data) void store.requestRFQData()
    return store.requestQuotationData(quotationId, editStore?.displayStatus, rfqId)
  }
  // What is being written is never loaded over.
  useRefresh(load, onOpen, ...(editStore ? [] : [onReturn(navigation)]))
  useDeadline(store.acceptable ? readTime(store.orderBasicInfoQuotation?.closeTime) : undefined, load)

  const loaded = editStore ? store.quotationForm : store.quotation
  const details = (editStore ? editStore.groups : store.quotation.data?.details) ?? []
  const pages = trade.quotation?.pages?.(details) ?? [{ title: '', groups: details }]
  const isLast = selected === pages.length - 1

  /** The first fault may be on another page. */
  const showFault = async (form: QuotationEditStore) => {
    const at = form.faults.told?.at
    const page = pages.findIndex(({ groups }) => fieldsIn(groups).some((field) => keyOf(field) === at))
    if (page < 0 || page === selected) return
    select(page)
    await new Promise(requestAnimationFrame)
    form.submit()
  }
  const send = async (form: QuotationEditStore) => {
    const body = form.submit()
    if (!body) return showFault(form)
    if (!form.termsAgree) return askToAgree()
    const entered = JSON.stringify(body)
    // The same is no other quotation, though its address names by now what the first has made.
    const isOne = lastUnanswered(thingInFront())?.record === sumOfSaid(entered)
    await sendForm(
      () => store.createQuotation(body),
      () => ({
        title: translate('lang_sent_successfully'),
        buttonText: translate('lang_Done'),
        onButtonPress: (page) => page.goBack(),
      }),
      // With another validity it is another quotation.
      { answers: store.readRequest(body), entered, isOne },
    )
  }
  const accept = async () => {
    if (!store.quotationAgree) {
      // What has to be ticked is there.
      select(pages.length - 1)
      return askToAgree()
    }
    if (await store.acceptOffer(quotationId)) Toast.success(translate('CH_co_accept_offer'))
  }
  const revise = () =>
    NavigationService.open(
      trade.offer?.revise(store) ?? [
        'quotationEdit',
        { DetailsStore: store, isEdit: QuotationDisplayStatus.edit },
      ],
    )

  const showOrder = () =>
    NavigationService.open(trade.order?.(store) ?? ['orderManagement', { Role: line, RoleType: side }])
  const { isOpen } = store
  const actions = editStore
    ? [isLast && isOpen && { title: translate('SendOffer'), onPress: () => send(editStore) }]
    : [
        store.isBuyer && store.acceptable && { title: translate('SS_acceptQuotation'), onPress: accept },
        // It is paid and followed there.
        store.isBuyer && store.isOrdered && { title: translate('lang_View_Order'), onPress: showOrder },
        store.isSeller && isOpen && { title: translate('lang_Revise_Offer'), onPress: revise },
      ]
  return (
    <RecordBody
      navigation={navigation}
      // What was typed before comes back with the request: until then, it would be typed over.
      store={editStore && !store.rfq.data ? store.rfq : loaded}
      check={editStore?.faults}
      foot={<ActionBar actions={actions} />}
    >
      {!editStore && (
        <DetailsHeaderCard
          platform="Quotation"
          trade={trade}
          side={side}
          info={{ ...store.orderBasicInfoQuotation, rfqNo: store.orderBasicInfoQuotation?.rfqNo || rfqNo }}
        />
      )}
      {pages.length > 1 && (
        <Tabs
          look="stacked"
          labels={pages.map(({ title }) => translate(title))}
          selected={selected}
          onSelect={select}
        />
      )}
      <QuotationGroups
        key={selected}
        groups={pages[selected]?.groups ?? []}
        trade={trade}
        editStore={editStore}
        navigation={navigation}
      />
      {isLast && <QuotationAgreement store={store} editStore={editStore} />}
    </RecordBody>
  )
})
