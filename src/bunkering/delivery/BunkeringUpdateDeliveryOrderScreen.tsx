import { useRoute } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { isUnsent, useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { backToOrders, sendForm } from '@/kit/sending/sent'
import { BunkerApi } from '../BunkerApi'
import { OrderTimes } from '../deal/OrderTimes'
import { ShipownerInfo } from '../deal/ShipownerInfo'
import { TypedGrades } from '../deal/TypedGrades'
import type { OfferRecord } from '../records'
import type { DeliveryParams } from '../routes'
import { OfferHeader } from '../terms/OfferHeader'
import { SupplierCard } from '../terms/SupplierCard'
import { AcknowledgedNote } from './AcknowledgedNote'
import { BunkerDeliveryStore } from './BunkerDeliveryStore'
import { DeliveryRecord } from './DeliveryRecord'
import { Papers } from './Papers'

/** Until the buyer has confirmed it. */
const mayRecord = ({ status }: OfferRecord) => status === 'A' || status === 'V'

const sentPage = (item: DeliveryParams['item']): SuccessParams => ({
  subtitle: translate('BU_delivered_successfully'),
  buttonText: translate('BU_view_my_sell_order'),
  onButtonPress: (page) =>
    backToOrders(page) ||
    NavigationService.pushRoutesFromTop([
      'BunkerNavigator',
      { routeName: 'BunkeringUpdateDeliveryOrderScreen', params: { item, pageType: 1 } },
    ]),
})

const Tip = observer(function Tip({ text }: { text: string }) {
  return <Text style={styles.tip}>{`•  ${translate(text)}`}</Text>
})

/** A supplier records what was delivered, and reads it again. */
export default observer(function BunkeringUpdateDeliveryOrderScreen({
  route,
  navigation,
}: ScreenProps<DeliveryParams>) {
  const { item, pageType, editable } = route.params
  const quotationId = item.quotationId ?? ''
  const store = useWritten(() => new BunkerDeliveryStore(item))
  const { offer, check } = store
  const { key } = useRoute()
  const [wantsToEdit, setWantsToEdit] = useState(editable || [0, 2].includes(Number(pageType)))
  // What comes back half written is in sight, also where its user only wants to read.
  if (!wantsToEdit && isUnsent(key)) setWantsToEdit(true)
  const isEditing = wantsToEdit && (!offer.data || mayRecord(offer.data))
  useNothingLeft(offer.data !== undefined && !mayRecord(offer.data))
  useEffect(() => {
    if (!offer.data) void offer.load(quotationId)
  }, [offer, quotationId])

  const send = () =>
    check.passes() &&
    sendForm(
      () => BunkerApi.updateOfferDetail(store.getParams()),
      () => sentPage(item),
      { answers: store.read },
    )
  const foot = ({ details }: OfferRecord) => (
    <PriceFooterBar
      amountName={translate('BU_delivery_record_final_amount')}
      amountValue={isEditing ? store.totalQuotationAmount : details.totalQuotationAmount}
      titles={[translate(isEditing ? 'BU_footer_confirm_deivery' : 'BU_footer_edit')]}
      footerButtonClick={isEditing ? send : () => setWantsToEdit(true)}
    />
  )
  return (
    <RecordPage
      title={translate(isEditing ? 'BU_update_delivery_order_title' : 'BU_delivery_order_detail_title')}
      navigation={navigation}
      store={offer}
      check={isEditing ? check : undefined}
      foot={(record) => mayRecord(record) && foot(record)}
    >
      {(record) => (
        <>
          {record.status === 'V' && <AcknowledgedNote />}
          <OfferHeader offer={record} hasVessel />
          <ShipownerInfo contact={record.userContact ?? record.rfqDetails ?? {}} chat={record} />
          {isEditing ? (
            <>
              <TypedGrades
                title={translate('BU_my_quotation')}
                lines={store.data}
                column={{
                  title: translate('BU_actualQty'),
                  text: ({ actualQty }) => String(actualQty ?? ''),
                  onType: store.onActualQtyChange,
                  decimals: 3,
                }}
                extraCost={store.extraCost}
                onExtraCostChange={store.onExtraCostChange}
              />
              <Papers store={store} />
              <Section>
                <RemarksBox
                  title={translate('lang_remarks')}
                  placeholder={translate('BU_please_enter_terms')}
                  value={store.remarks}
                  onChangeText={store.setRemarks}
                />
              </Section>
              <Tip text="BU_figures" />
              <Tip text={record.status === 'V' ? 'BU_confirmed_order' : 'BU_confirm_order'} />
            </>
          ) : (
            <>
              <DeliveryRecord offer={record} title={translate('BU_my_quotation')} />
              <SupplierCard offer={record} />
              <OrderTimes offer={record} />
              {record.status === 'V' && <Tip text="BU_delivery_order_edit" />}
            </>
          )}
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({ tip: { ...textSmallGrey, paddingHorizontal: AppDimens.margin } })
