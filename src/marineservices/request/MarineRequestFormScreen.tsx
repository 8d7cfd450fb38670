import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { TermsStore } from '@/account'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { EmptyView } from '@/components/page/EmptyView'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { SupplierPickSection } from '@/kit/form/SupplierPickSection'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { PriceRows } from '@/kit/prices/PriceRows'
import { discountTitle } from '../prices'
import type { ServicesParams } from '../records'
import { type AskedParams, whatIsAsked } from './askFor'
import { CallContact, ServicePortField, StayFields, VesselField } from './CallFields'
import { MarineRequestFormStore } from './MarineRequestFormStore'
import { openOrdered } from './orderedPage'
import { RequestFiles, RequestRemarks } from './RequestFields'
import { ServiceLines } from './ServiceLines'

/** What several services come to, with what is taken off for them. */
const OrderPrice = observer(function OrderPrice({ form }: { form: MarineRequestFormStore }) {
  const { subTotal, discount, totalAmount, promotionType } = form.totals
  return (
    <Section title={translate('MS_order_price')} padded>
      <PriceRows
        currency={form.currency}
        lines={[
          { title: translate('lang_Sub_Total'), amount: subTotal },
          discount > 0 && {
            title: translate(discountTitle(promotionType)),
            amount: discount,
            look: 'off',
          },
          { title: translate('lang_Total_Amount'), amount: totalAmount, look: 'total' },
        ]}
      />
    </Section>
  )
})

/** Asks suppliers for prices, or orders at those of the catalogue. Guests may ask. */
export default observer(function MarineRequestFormScreen({
  navigation,
  route,
}: ScreenProps<AskedParams | undefined>) {
  // A link from outside asks for none, and must not bring back what was ordered before.
  const { params } = route
  const form = useWritten(() => new MarineRequestFormStore((params?.services && whatIsAsked()) || NOTHING))
  useEffect(() => {
    if (params?.services) form.ask(whatIsAsked())
  }, [form, params])
  const [terms] = useState(() => new TermsStore())
  const { asked, request, services } = form
  const { call, check, suppliers } = request
  const title = translate('MS_request_form')
  if (asked === NOTHING)
    return (
      <RecordPage title={title} navigation={navigation}>
        <EmptyView
          title={translate('MS_please_selected_sevices')}
          action={translate('MS_header_title')}
          onAction={() => navigation.replace('MarineServiceNavigator')}
        />
      </RecordPage>
    )
  const { isRfq } = asked
  const ask = async () => {
    if (await request.send(terms)) await asked.onSent?.()
  }
  const order = async () => {
    const form = NavigationService.getCurrentRoute()?.key ?? ''
    const rfqId = await request.place(terms)
    if (rfqId === undefined) return
    void asked.onSent?.()
    // It is paid there.
    if (navigation.isFocused()) return openOrdered(rfqId, 'NewCategoryDetails', 'Unpaid')
    // Whoever comes back finds the order, and not the form to send it once more.
    if (NavigationService.getRouteKeys().includes(form)) {
      if (rfqId) NavigationService.replaceRoute(form, 'NewCategoryDetails', { rfqId })
      else NavigationService.replaceRoute(form, 'MSMyOrderScreen', { currentTab: 'Unpaid' })
    }
    Toast.success(translate('lang_sent_successfully'))
  }
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      check={check}
      terms={terms}
      foot={
        isRfq ? (
          <BottomButtonBar title={translate('MS_submit_rfq')} onPress={ask} />
        ) : (
          <PriceFooterBar
            titles={[translate('lang_Confirm')]}
            amountName={translate('lang_Total_Amount')}
            amountValue={form.totals.totalAmount}
            currency={form.currency}
            footerButtonClick={order}
          />
        )
      }
    >
      <Section title={translate('MS_cateogory')}>
        <ServiceLines lines={services} />
      </Section>
      {!isRfq && <OrderPrice form={form} />}
      <Section>
        <ServicePortField call={call} isSettled={!isRfq} />
        <VesselField call={call} />
        <StayFields call={call} digits={2} />
      </Section>
      <CallContact call={call} />
      <RequestFiles request={request} />
      <RequestRemarks request={request} />
      {isRfq && (
        <SupplierPickSection
          formStore={suppliers}
          portId={call.port.portId}
          headerTitle={translate('MS_selected_suppliers')}
        />
      )}
    </RecordPage>
  )
})

const NOTHING: ServicesParams = {
  isRfq: true,
  port: { portId: '', portName: '' },
  services: [],
  totalPrice: 0,
}
