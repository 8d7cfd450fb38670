import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { OrderStatus } from '@/core/api/rfqCodes'
import { useNothingLeft } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { DeliveryNote, type DeliveryProps, leaveAfter } from '@/rfq/trade'
import { DeliveryStatusHeader } from './DeliveryStatusHeader'
import { PickupWindowForm, WaybillDetailsForm } from './ReportForms'
import type { SupplyDelivery } from './SupplyDelivery'

const FILTERS = [
  ['ALL', 'ME_mybusiness_TimelinePage_ShowAll_label'],
  ['LOGISTICS', 'ME_mybusiness_TimelinePage_ShowLogistics_label'],
] as const

const TimelineFilter = observer(function TimelineFilter({ timeline }: Pick<DeliveryProps, 'timeline'>) {
  return (
    <View style={styles.filter} accessibilityRole="radiogroup">
      {FILTERS.map(([showType, label]) => (
        <CheckBox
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

interface HeaderProps extends DeliveryProps {
  delivery: SupplyDelivery
}

/** How the delivery stands or, where the seller has to report it, the form for that. */
const Standing = observer(function Standing({ deal, delivery, navigation }: HeaderProps) {
  const { waybill, pickup } = delivery
  const state = delivery.state.data ?? {}
  const { isHRBService, hrbPage, supplierPage, logistics } = state
  const isToPickUp = isHRBService && hrbPage === 'DeliveryPickup'
  const isToReport = !isHRBService && supplierPage === 'DeliverySelfEstimated'
  const isOnItsWay = deal.orderStatus === OrderStatus.Delivered.status
  const mayCorrect = deal.isSeller && !isHRBService && logistics?.airwayBillNumber && isOnItsWay
  // A colleague may have been faster, or the buyer has the goods.
  useNothingLeft(!isToPickUp && !isToReport && !(mayCorrect && waybill.isCorrection))
  if (isToPickUp)
    return (
      <PickupWindowForm
        report={pickup}
        onSubmitClick={(record) => leaveAfter(delivery.requestPickup(record), navigation)}
      />
    )
  const form = (
    <WaybillDetailsForm
      report={waybill}
      onSubmitClick={(record) => leaveAfter(delivery.reportWaybill(record), navigation)}
    />
  )
  if (isToReport) return form
  return (
    <>
      <DeliveryStatusHeader order={state} />
      {mayCorrect &&
        (waybill.isCorrection ? (
          form
        ) : (
          <TextButton
            buttonText={translate('lang_edit')}
            color={AppColors.baseColor}
            onPress={() => waybill.correct(logistics)}
          />
        ))}
    </>
  )
})

export const SupplyDeliveryHeader = observer(function SupplyDeliveryHeader(props: HeaderProps) {
  if (!props.delivery.state.data) return null
  return (
    <>
      <DeliveryNote>
        <Standing {...props} />
      </DeliveryNote>
      <TimelineFilter timeline={props.timeline} />
    </>
  )
})

const styles = StyleSheet.create({
  filter: { flexDirection: 'row', gap: AppDimens.space, paddingHorizontal: AppDimens.space_small },
  choice: { flexShrink: 1 },
})
