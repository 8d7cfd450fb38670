/*
 * Lays out the buyer's page of an order around a `CategoryOrderStore`, which holds the record, the
 * review, the remark and what is typed into the forms. The hooks load the page again on opening,
 * on return and on sign-in. Once the record is there, `partsOf` decides which sections its kind
 * has, and `nextSteps` which buttons stand at the foot. The sections read the same record, while a
 * press on a button goes back to the store or on to the navigation.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TextButton } from '@/components/buttons/TextButton'
import { NoteBar } from '@/components/display/NoteBar'
import { AppColors } from '@/components/look/AppColors'
import { openDialog } from '@/components/overlay/Dialog'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { useNothingLeft } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { takesRemark } from '../first/FirstRemark'
import { FirstReviewSection } from '../first/FirstReviewSection'
import { firstOrderNote } from '../first/notes'
import { isNewOrder } from '../kinds'
import type { ServiceOrder } from '../records'
import { OrderReview } from '../review/OrderReview'
import { NewMSStatus } from '../statuses'
import type { CategoryOrderStore } from './CategoryOrderStore'
import { HelpButtons } from './HelpButtons'
import { leaveOrder } from './leaveOrder'
import { leaveToOwner } from './leaveToOwner'
import { OrderHistory } from './OrderHistory'
import { partsOf } from './parts'
import { amountDue } from './payOrder'
import { nextSteps } from './steps'
import { VesselService } from './VesselService'

interface OrderViewProps {
  page: CategoryOrderStore
  navigation: ScreenNavigation
}

/**
 * All three have to hold: an order of the newer generation, a kind without `Papers`, and a status
 * before acceptance. An order that is Unpaid, for example, no longer offers it. The cast widens
 * the list so that the order's plain string can be looked up in it.
 */
const mayCancel = (order: ServiceOrder) =>
  isNewOrder(order.type) &&
  !partsOf(order).Papers &&
  ([NewMSStatus.Open, NewMSStatus.Quoted] as string[]).includes(order.status)

/** All that an order says, and what its buyer does next. */
export const OrderView = observer(function OrderView({ page, navigation }: OrderViewProps) {
  const { order, review, check } = page
  // The order itself if its kind has `Papers`, otherwise something falsy. Keeping the order rather
  // than a flag lets the header button read its details without asking again whether it is loaded.
  const papers = order.data && partsOf(order.data).Papers && order.data
  useRefresh(page.load, onOpen, onReturn(navigation), onSignIn)
  useRefresh(() => leaveToOwner(page, navigation), onSignIn)
  // False while the record is still loading, so nothing is concluded before the status is known.
  // After that it is false for a quoted order, where the forms of the acceptance are open, and for
  // one that takes a remark.
  useNothingLeft(
    order.data !== undefined && order.data.status !== NewMSStatus.Quoted && !takesRemark(order.data),
  )

  // Nothing is cancelled by the first press: only the destructive answer of the dialog calls
  // `page.cancel`.
  const askToCancel = () =>
    openDialog({
      title: translate('MS_cancel_order'),
      buttons: [
        { text: translate('lang_No'), kind: 'cancel' },
        { text: translate('lang_label_yes'), kind: 'destructive', onPress: page.cancel },
      ],
    })
  const foot = (record: ServiceOrder) => {
    // A step without `isReady` is never disabled. One that has it is asked with the whole page, so
    // that what is typed can enable it; this works because the stores are observed while the foot
    // is drawn.
    const actions = nextSteps(record).map(({ title, isPaid, isReady, press }) => ({
      title: translate(title),
      isPaid,
      disabled: isReady && !isReady(page),
      // The step gets the very record that the foot was drawn from, not whatever the store holds
      // by the time of the press.
      onPress: () => press(page, navigation, record),
    }))
    // A single paid step is enough to replace the plain buttons with the bar that names the amount
    // due, and the unpaid steps move into that bar as well.
    if (!actions.some(({ isPaid }) => isPaid)) return <ActionBar actions={actions} />
    // The bar reports a press by index, so its titles must stay in the order of `actions`.
    const { label, amount } = amountDue(record)
    return (
      <PriceFooterBar
        titles={actions.map(({ title }) => title)}
        amountName={translate(label)}
        amountValue={amount}
        currency={record.details.paymentInfo?.currency}
        footerButtonClick={(index) => actions[index]?.onPress()}
      />
    )
  }
  return (
    <RecordPage
      title={translate('MS_orderDetail')}
      navigation={navigation}
      onLeftPress={() => leaveOrder(navigation, order.data?.status)}
      store={order}
      renderRight={papers ? () => <HelpButtons rfqId={papers.details.orderInfo.rfqId} /> : undefined}
      onRefresh={page.load}
      check={check}
      terms={page.terms}
      foot={foot}
    >
      {(record) => {
        // `Papers` takes the place of the whole `VesselService`, with its price, supplier and
        // quotation form, and does not stand beside it.
        const { Services, Papers } = partsOf(record)
        const { status, details } = record
        // With an empty list `serviceId` is undefined; the list itself has to be there.
        const [{ serviceId } = {}] = details.serviceInfos
        const note = isNewOrder(record.type) ? undefined : firstOrderNote({ status, serviceId })
        return (
          <>
            {note && <NoteBar text={translate(note)} style={styles.note} />}
            <Services order={record} />
            {Papers ? <Papers order={record} /> : <VesselService page={page} order={record} />}
            {takesRemark(record) && <FirstReviewSection review={page.remark} onChange={page.remark.change} />}
            {review.data && <OrderReview review={review.data} />}
            <OrderHistory order={record} />
            {mayCancel(record) && (
              <TextButton
                buttonText={translate('lang_Cancel')}
                color={AppColors.baseColor}
                onPress={askToCancel}
              />
            )}
          </>
        )
      }}
    </RecordPage>
  )
})

const styles = StyleSheet.create({ note: { marginHorizontal: 0, marginBottom: 0 } })
