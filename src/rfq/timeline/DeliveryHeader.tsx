import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { newDate } from '@/common/dates'
import { getFileSuffix } from '@/common/files/kinds'
import { TextButton } from '@/components/buttons/TextButton'
import { FormPage } from '@/components/forms/FormPage'
import { Check } from '@/components/inputs/Check'
import { ListFailedFooter } from '@/components/lists/ListLoadingFooter'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import type { DeliveryDetails } from '@/core/api/rfq'
import { OrderStatus } from '@/core/api/rfqCodes'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { InfoRows } from '@/kit/record/InfoRows'
import type { DetailsStore } from '../details/DetailsStore'
import { DeliveryStatusHeader } from './DeliveryStatusHeader'
import { BdmUploadSection, PickupWindowForm, WaybillDetailsForm } from './ReportForms'
import type { TimelineStore } from './TimelineStore'

interface HeaderProps {
  store: DetailsStore
  timeline: TimelineStore
  navigation: ScreenNavigation
}

/** What was delivered to a vessel, to read. */
const DeliveryDocumentsView = observer(function DeliveryDocumentsView({
  details: { quantity, document = [] },
  navigation,
}: Pick<DeliveryDetails, 'details'> & Pick<HeaderProps, 'navigation'>) {
  const files = document.map(({ fileName = '', fileType = '', filePath = '' }) => ({
    name: fileName,
    // Its type is sent as "jpg", whatever it is.
    type: getFileSuffix(fileName) || fileType,
    path: filePath,
  }))
  return (
    <CollapsibleSection title={translate('lang_Timeline_View_Title')}>
      <InfoRows rows={[{ leftText: translate('Quantity_T'), rightText: quantity }]} />
      <AttachmentLabelList files={files} images={files} navigation={navigation} />
    </CollapsibleSection>
  )
})

const FILTERS = [
  ['ALL', 'ME_mybusiness_TimelinePage_ShowAll_label'],
  ['LOGISTICS', 'ME_mybusiness_TimelinePage_ShowLogistics_label'],
] as const

const TimelineFilter = observer(function TimelineFilter({ timeline }: Pick<HeaderProps, 'timeline'>) {
  return (
    <View style={styles.filter} accessibilityRole="radiogroup">
      {FILTERS.map(([showType, label]) => (
        <Check
          key={showType}
          kind="radio"
          label={translate(label)}
          checked={timeline.showType === showType}
          style={styles.choice}
          onPress={() => void timeline.show(showType)}
        />
      ))}
    </View>
  )
})

/** On its way from now on. */
const SHIPPED = { request: 'BookPURequest', hasPayment: 1, hasEvent: 0, status: 'On-going Delivery' }

/** How the delivery stands or, where the seller has to report it, the form for that. */
const Delivery = observer(function Delivery({ store, timeline, navigation }: HeaderProps) {
  const { category, isHRBService, hrbPage, supplierPage, logistics, deliveryDetails } = store.ob
  const { waybill, pickup, bunkers } = timeline.reports
  const logisticsId = logistics?.id ?? ''
  const [isCorrecting, setCorrecting] = useState(false)
  const leaveAfter = async (sending: Promise<boolean | undefined>) => {
    if (!(await sending)) return
    Toast.success(translate('lang_sent_successfully'))
    if (navigation.isFocused()) navigation.goBack()
  }
  if (category === Role.Bunkering) {
    if (deliveryDetails?.action === 'view')
      return <DeliveryDocumentsView details={deliveryDetails.details} navigation={navigation} />
    if (deliveryDetails?.action !== 'upload') return null
    const { quotationId } = store
    const send = (record: object) => leaveAfter(store.postDeliveryDetails({ ...record, quotationId }))
    return <BdmUploadSection report={bunkers} onSubmitClick={send} />
  }
  if (isHRBService && hrbPage === 'DeliveryPickup') {
    const send = (record: object) => leaveAfter(store.requestPickup({ ...record, ...SHIPPED, logisticsId }))
    return <PickupWindowForm report={pickup} onSubmitClick={send} />
  }
  if (!isHRBService && (isCorrecting || supplierPage === 'DeliverySelfEstimated')) {
    const send = (record: object) =>
      leaveAfter(store.putLogisticsBylogisticsId(logisticsId, { ...record, ...SHIPPED }))
    return <WaybillDetailsForm report={waybill} onSubmitClick={send} />
  }
  const correct = () => {
    const { estDeliveryDate, airwayBillNumber = '', desc = '' } = logistics ?? {}
    waybill.set({ estDeliveryDate: newDate(estDeliveryDate), airwayBillNumber, desc })
    setCorrecting(true)
  }
  const isOnItsWay = store.orderStatus === OrderStatus.Delivered.status
  return (
    <>
      <DeliveryStatusHeader order={store.ob} />
      {store.isSeller && !isHRBService && logistics?.airwayBillNumber && isOnItsWay && (
        <TextButton buttonText={translate('lang_edit')} color={AppColors.baseColor} onPress={correct} />
      )}
    </>
  )
})

/** Stands above the entries of orders that are delivered. It scrolls by itself where it is long. */
export const DeliveryHeader = observer(function DeliveryHeader(props: HeaderProps) {
  const { order, ob } = props.store
  if (order.isError) return <ListFailedFooter onPress={() => void order.reload()} />
  const isShipped = ob.category === Role.ShipSupply
  const hasNote =
    ob.category === Role.Bunkering && ['upload', 'view'].includes(ob.deliveryDetails?.action ?? '')
  if (!isShipped && !hasNote) return null
  return (
    <>
      <FormPage style={styles.header} contentContainerStyle={styles.content}>
        <Delivery {...props} />
      </FormPage>
      {isShipped && <TimelineFilter timeline={props.timeline} />}
    </>
  )
})

const styles = StyleSheet.create({
  header: { flexGrow: 0, flexShrink: 1, maxHeight: '60%' },
  content: { padding: AppDimens.space_small, paddingBottom: 0 },
  filter: { flexDirection: 'row', gap: AppDimens.space, paddingHorizontal: AppDimens.space_small },
  choice: { flexShrink: 1 },
})
