/*
 * Shows one order in two tabs, details and delivery or timeline, with a foot that offers the step
 * turnOf finds for the reader. Loading goes through findOrder, whose success without data makes
 * the screen hand over to SummaryOrder. A step either opens another screen or goes through take,
 * which sends the call, tells that the order has moved and then reloads it or shows another page.
 * Side and line of business come from the route params.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { valuesOf } from '@/common/said'
import { ActionBar } from '@/components/buttons/ActionBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { ask } from '@/components/overlay/Dialog'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isRefused, type Result } from '@/core/request/ErrorCode'
import { Role, RoleType } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { TabPager } from '@/kit/page/TabPager'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { asRead } from '@/kit/sending/asRead'
import { formInFront, sendStep } from '@/kit/sending/sent'
import { showMoved, withReviews } from '@/rfq'
import { CompanyOrderApi } from '../api/CompanyOrderApi'
import { OrderDelivery, OrderTimeline } from './OrderDelivery'
import { DeliverTo, OrderedLines, OrderHead, OtherSide, TotalFee } from './OrderParts'
import { isBrought, type NextStep, turnOf } from './orderSteps'
import type { CompanyOrder, CompanyOrderStatus } from './records'
import { SummaryOrder } from './SummaryOrder'

export interface CompanyOrderParams {
  id?: string
  /** The line of business. */
  role?: string
  /** The reader's side: the buyer's without one. */
  roleType?: string
  /** The status under which a list has it. */
  tabLabel?: string
  roleParams?: object
  /** Its place in the lists by status, from where buyers write to the company, and not about the order. */
  status?: number
  /** Of the company, as its list has it. */
  rating?: number
  /** What the company has written since. */
  unreadMessageNum?: number
}

/** The order summary also lists orders that are not known here. */
async function findOrder(id: string, isBuyer: boolean): Promise<Result<CompanyOrder>> {
  // A refusal, or a success without a status, counts as an order not known here and becomes a
  // success without data. Other failures keep their error code through the spread below, so they
  // are not mistaken for an unknown order.
  const answer = await CompanyOrderApi.getTransactionOrderDetail(id, isBuyer)
  const isUnknown = isRefused(answer) || (isDone(answer) && !answer.data?.status)
  if (isUnknown) return { errorCode: ErrorCode.SUCCESS }
  const [order] = await withReviews(answer.data ? [answer.data] : [])
  return { ...answer, data: order }
}

/** An order of what a company sells by itself, for either side, with what that may do now. */
export default observer(function CompanyOrderScreen({ navigation, route }: ScreenProps<CompanyOrderParams>) {
  const { id = '', role = Role.ShipSupply, roleType, status, rating, unreadMessageNum } = route.params
  const isBuyer = roleType !== RoleType.Seller
  const isCourse = role === Role.Crewing
  const [order] = useState(() => new Loaded(findOrder))
  // Both are asked for, so that the screen does not turn to the summary before a load has ended.
  const isInSummary = order.hasLoaded && order.isEmpty
  const load = () => order.load(id, isBuyer)
  useRefresh(load, onOpen, onSignIn)
  // What the summary alone knows is read there.
  useRefresh(() => isInSummary || load(), onReturn(navigation))

  // Stops early when sendStep gives nothing truthy, so neither the message nor whenTaken follows a
  // step that did not go through. By default the order is then reloaded, which brings the status
  // that decides the next step.
  const take = async (
    call: () => Promise<Result<unknown>>,
    status: CompanyOrderStatus,
    whenTaken: () => unknown = order.reload,
  ) => {
    const said = ({ status, amount, transactionItems }: CompanyOrder) => [
      status,
      amount,
      valuesOf(transactionItems, ['id', 'qty', 'price']),
    ]
    // The expected outcome is the order as read with its status alone swapped: for a refusal, the
    // same amount and items with REJ. Here status is the parameter of take, while inside said it
    // is the record's own.
    const answers = asRead(order, said, { sent: (read) => said({ ...read, status }) })
    if (!(await sendStep(call, { answers }))) return
    showMoved(status)
    await whenTaken()
  }
  // The page to replace is taken before the request goes out, not looked up after the answer. This
  // step passes its own whenTaken, so the confirmation page comes instead of a reload.
  const confirm = () => {
    const page = formInFront()
    const showConfirmed = () => page.replace('OrderConfirmed', { orderid: id })
    return take(() => CompanyOrderApi.doConfirmOrder(id), 'CMD', showConfirmed)
  }
  // A course has one question for both sides; otherwise buyer and seller are asked differently.
  // Nothing is sent without a yes. The call is the one reject uses too, and its second argument,
  // FIN or REJ, tells the two apart.
  const finish = async (record: CompanyOrder) => {
    const received = isBuyer ? 'SS_order_receipt_question' : 'SS_co_finish_question'
    if (await ask({ title: translate(isCourse ? 'SS_co_training_question' : received) }))
      await take(() => CompanyOrderApi.rejectTransaction(record, 'FIN'), 'FIN')
  }
  const reject = async (record: CompanyOrder) => {
    if (await ask({ title: translate('SS_co_reject_question') }))
      await take(() => CompanyOrderApi.rejectTransaction(record, 'REJ'), 'REJ')
  }

  // The Record type makes the compiler demand an entry for each NextStep, so a step added there
  // cannot be left without a button.
  const steps: Record<NextStep, { title: string; onPress(record: CompanyOrder): unknown }> = {
    price: { title: 'BUTTON_QUOTE_NOW', onPress: () => navigation.navigate('DeliveryForm', { id, role }) },
    confirm: {
      title: 'lang_Confirm',
      onPress: confirm,
    },
    pay: {
      title: 'lang_Pay',
      onPress: () => navigation.navigate('TransactionRFQDetailScreen', { id }),
    },
    handOver: { title: 'SS_co_hand_over', onPress: () => navigation.navigate('OrderHandOver', { id }) },
    finish: {
      title: isCourse ? 'Crew_Completed_Training' : 'SS_co_finish',
      onPress: finish,
    },
    review: {
      title: 'SS_order_btn_write_review',
      // The order's company name and logo go along as the user to review, and the order id serves
      // as both rfqId and rfqNo.
      onPress: ({ companyName: userName, logoUrl: userAvatar = '' }) =>
        navigation.navigate('DealReviewScreen', {
          role,
          order: { rfqId: id, rfqNo: id, userName, userAvatar },
        }),
    },
  }
  // Without a step for the reader both entries are falsy and the bar gets no action. Pricing is
  // the one step that also offers a refusal, placed before the main button.
  const foot = (record: CompanyOrder) => {
    const { step } = turnOf(record, isBuyer, role)
    const next = step && steps[step]
    return (
      <ActionBar
        actions={[
          step === 'price' && { title: translate('SS_co_reject'), onPress: () => reject(record) },
          next && { title: translate(next.title), onPress: () => next.onPress(record) },
        ]}
      />
    )
  }

  // Picked by tab index, so the order must match the tab titles: 0 is details, 1 is delivery or
  // timeline. The total is left out for NW, when the seller has still to price the order, and for
  // REJ.
  const pages = [
    (record: CompanyOrder) => (
      <>
        <OrderHead order={record} role={role} isBuyer={isBuyer} />
        <OtherSide
          order={record}
          isBuyer={isBuyer}
          isAboutOrder={status === undefined}
          rating={rating}
          unread={unreadMessageNum}
        />
        <OrderedLines order={record} />
        {record.status !== 'NW' && record.status !== 'REJ' && <TotalFee order={record} />}
        {isBrought(role) && <DeliverTo order={record} />}
      </>
    ),
    (record: CompanyOrder) => (
      <>
        {isBrought(role) && <OrderDelivery order={record} />}
        <OrderTimeline order={record} navigation={navigation} />
      </>
    ),
  ]
  if (isInSummary)
    return <SummaryOrder navigation={navigation} id={id} isBuyer={isBuyer} tabLabel={route.params.tabLabel} />
  return (
    <>
      <HeaderBar title={translate('MS_order_details')} navigation={navigation} />
      <TabPager
        tabs={[translate('lang_details'), translate(isBrought(role) ? 'SS_co_delivery' : 'Timeline')]}
        renderTabPage={(index) => (
          <RecordBody navigation={navigation} store={order} foot={foot}>
            {pages[index]}
          </RecordBody>
        )}
      />
    </>
  )
})
