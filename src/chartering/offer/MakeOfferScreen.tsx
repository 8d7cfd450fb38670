import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { useEvent } from '@/common/useEvent'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onBack, useRefresh } from '@/kit/page/useRefresh'
import { getDailyHireUnitForFooter, getFreightTypeForFooter } from '../common/units'
import type { CargoEnquiry } from '../records'
import { EnquirySummaryCard } from './EnquirySummaryCard'
import { HireTerms } from './HireTerms'
import { MakeOffer } from './MakeOffer'
import { MoreTerms } from './MoreTerms'
import { NoOffer, WayOn } from './NoOffer'
import { Price } from './Price'
import { VesselTerms } from './VesselTerms'
import { VoyageTerms } from './VoyageTerms'

export interface MakeOfferParams {
  enquiryId: string
  /** An invitation, or an offer that its owner changes. */
  offerId?: string
  /** What a list has told of the enquiry. */
  row?: Partial<CargoEnquiry>
  /** In place of whatever it was opened from. */
  backToQuotationManagement?: boolean
}

/** An owner answers a charterer's enquiry with a vessel and its terms, or changes them. */
export default observer(function MakeOfferScreen({ navigation, route }: ScreenProps<MakeOfferParams>) {
  const { enquiryId, offerId, row, backToQuotationManagement } = route.params
  const store = useWritten(() => new MakeOffer())
  const { page, canOffer, isUpdate } = store
  // Another way back here may know the offer that this one lacked, or the invitation after it. What is typed stays.
  const isKnown = page.data && canOffer && (!offerId || page.data.offer?.offerId === String(offerId))
  const show = useEvent((id?: string) => isKnown || page.load(enquiryId, id, row))
  // So may a notice that is pressed above this page.
  useEffect(() => void show(offerId), [offerId])
  useRefresh(() => show(offerId), onBack(navigation))
  useNothingLeft(page.data !== undefined && !canOffer)
  useEffect(() => {
    if (backToQuotationManagement) NavigationService.openBelow('QuotationManagementScreen')
  }, [backToQuotationManagement])
  const leave = () => navigation.goBack()
  return (
    <RecordPage
      title={translate(isUpdate ? 'CH_button_revise_offer' : 'CH_make_offer')}
      navigation={navigation}
      store={page}
      check={store.check}
      foot={({ standing }) =>
        canOffer ? (
          <OfferFoot store={store} leave={leave} />
        ) : (
          <WayOn standing={standing} offer={store.lastOffer} />
        )
      }
    >
      {({ enquiry }) => (
        <>
          <EnquirySummaryCard enquiry={enquiry} />
          {canOffer ? (
            <>
              <VesselTerms store={store} sector={enquiry.vesselType} />
              <Section title={translate('CH_rfq_button_offerdetails')}>
                <Price store={store} sector={enquiry.vesselType} />
                {store.isTC ? <HireTerms store={store} /> : <VoyageTerms store={store} />}
              </Section>
              <MoreTerms store={store} />
            </>
          ) : (
            <NoOffer offer={store.lastOffer} why={store.objection} />
          )}
        </>
      )}
    </RecordPage>
  )
})

const OfferFoot = observer(function OfferFoot({ store, leave }: { store: MakeOffer; leave(): unknown }) {
  const { isTC, isInvited, isUpdate, price } = store
  const send = translate(isUpdate ? 'lang_Update' : 'CH_lift_submit')
  const other = isInvited ? 'CH_notInterested' : store.isWithdrawable && 'lang_Withdraw'
  // The invitation stays, for whoever thinks better of it.
  const giveUp = () => (isInvited ? leave() : store.withdraw(leave))
  const amount = price.isText ? price.amount : price.amount && formatCurrency(price.amount)
  const unit = isTC ? getDailyHireUnitForFooter(price.unit) : getFreightTypeForFooter(price.unit)
  return (
    <PriceFooterBar
      amountName={translate(isTC ? 'CH_dailyHire' : 'CH_freight')}
      amountStr={amount || EMPTY_PLACEHOLDER}
      amountSubStr={amount && ` ${unit}`}
      titles={other ? [translate(other), send] : [send]}
      footerButtonClick={(index) => (other && index === 0 ? giveUp() : store.send())}
    />
  )
})
