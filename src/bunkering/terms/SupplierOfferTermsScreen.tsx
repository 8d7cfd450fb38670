import { observer } from 'mobx-react-lite'
import { isNoNumber } from '@/common/numbers'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { VesselNameField } from '@/components/named/VesselNameField'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock, type ContactField } from '@/kit/form/ContactBlock'
import { Spot } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { idsOf } from '../deal/idsOf'
import { OrderTimes } from '../deal/OrderTimes'
import { QuotationProductTable } from '../deal/QuotationProductTable'
import { ShipownerInfo } from '../deal/ShipownerInfo'
import { buyerStep } from '../orders/BunkerBuyOrderListItem'
import { NextStepBar } from '../orders/NextStepBar'
import type { OfferRecord } from '../records'
import type { OfferTermsParams } from '../routes'
import { OfferHeader } from './OfferHeader'
import { OfferTermsStore } from './OfferTermsStore'
import { isPaidOutside } from './payOffer'
import { SupplierCard } from './SupplierCard'

const CONTACT: ContactField[] = ['companyName', 'contactName', 'contactEmail', 'contactNo']

const confirmTitle = (offer: OfferRecord) => (isPaidOutside(offer) ? 'BU_confirm' : 'BU_comfirm_pay_now')

/** One supplier's terms, which the buyer accepts and pays here. */
export default observer(function SupplierOfferTermsScreen({
  navigation,
  route,
}: ScreenProps<OfferTermsParams>) {
  const { offerStatus, enquiryDetails, offerDetails } = route.params.offerDetailsParams
  const store = useWritten(() => new OfferTermsStore(offerStatus, enquiryDetails, offerDetails))
  const { offer, step, contact } = store
  const hasNoPrice = isNoNumber(offer.data?.details.totalQuotationAmount)
  useRefresh(() => offer.load(offerDetails?.quotationId ?? ''), onOpen, onReturn(navigation))

  useDeadline(step === 'Confirm' ? offer.data?.quotationValidityDttm : undefined, offer.reload)
  useNothingLeft(offer.data !== undefined && step !== 'Confirm')

  return (
    <RecordPage
      title={translate(offer.data?.status === 'Q' ? 'BU_Quotation_Details' : 'BU_Enquiry_Details')}
      navigation={navigation}
      store={offer}
      check={store.check}
      foot={(record) => (
        <>
          {Boolean(record.allowableReview) && (
            <BottomButtonBar
              title={translate('BU_Write_Review')}
              onPress={() =>
                navigation.navigate('BunkerOrderReviewScreen', {
                  params: { orderInfo: { ...record, id: record.rfqId } },
                })
              }
            />
          )}
          {/* It was delivered while its page was open. */}
          {enquiryDetails && record.status === 'V' && enquiryDetails.quotationId === record.quotationId && (
            <NextStepBar {...buyerStep({ ...enquiryDetails, status: record.status })} />
          )}
          {step && (
            <PriceFooterBar
              amountName={translate('BU_Est_Grand_Total')}
              amountValue={record.details.totalQuotationAmount}
              currency={record.details.currency}
              titles={hasNoPrice ? [] : [translate(step === 'Confirm' ? confirmTitle(record) : 'BU_Pay_Now')]}
              footerButtonClick={() => (step === 'Confirm' ? store.accept : store.pay)(navigation)}
            />
          )}
        </>
      )}
    >
      {(record) => (
        <>
          <OfferHeader
            // The enquiry goes on with the other offers.
            offer={record.status === 'Q' && !step ? { ...record, status: 'E' } : record}
            hasVessel={step !== 'Confirm'}
          />
          <QuotationProductTable
            title={record.quotationId && translate('BU_Quotation_Details')}
            data={record.details.productList}
            extraCost={record.details.extraCost}
            totalQuotationAmount={record.details.totalQuotationAmount}
            estSubTotal={'XZ'.includes(record.status) ? 'SS_finalAmount' : undefined}
            adminCharge={record.adminCharge}
          />
          {record.quotationId && <SupplierCard offer={record} />}
          {step === 'Confirm' ? (
            <>
              <Section>
                <Spot at="vessel">
                  <VesselNameField
                    isRequired
                    vesselName={store.vessel?.vesselName}
                    setSelectedVessel={store.setSelectedVessel}
                  />
                </Spot>
              </Section>
              <ContactBlock
                title={translate('BU_Shipowner_Info')}
                contact={contact}
                rows={CONTACT}
                required={CONTACT}
              />
            </>
          ) : (
            <ShipownerInfo contact={record.userContact ?? record.rfqDetails ?? {}} />
          )}
          <OrderTimes offer={record} enquiryId={enquiryDetails && idsOf(enquiryDetails).offers} />
        </>
      )}
    </RecordPage>
  )
})
