import { observer } from 'mobx-react-lite'
import { RecommendedServices } from '@/components/display/RecommendedServices'
import { CheckBox } from '@/components/inputs/CheckBox'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { KnownDeal } from '../api/OfferApi'
import { EnquirySummaryCard } from '../offer/EnquirySummaryCard'
import { CargoStatus } from '../records'
import { CloseEnquiry } from './CloseEnquiry'
import { Deal } from './Deal'
import { DealActions } from './DealActions'
import { DealHead } from './DealHead'
import { DealPapers } from './DealPapers'
import { LiftForm } from './LiftForm'
import { OfferTerms } from './OfferTerms'
import { RecapForm } from './RecapForm'

export interface DealParams extends KnownDeal {
  title?: string
}

/**
 * One offer, from its terms to the fixed deal, for both sides. Routes name the step that they lead to, and the page shows
 * the one that is due: the other side may have gone on meanwhile.
 */
export default observer(function DealScreen({
  navigation,
  route: { params },
  isOrder = params.isOrder ?? false,
}: ScreenProps<DealParams> & { isOrder?: boolean }) {
  const { title, ...known } = params
  const deal = useWritten(() => new Deal())
  const { offer, turn } = deal
  useRefresh(() => offer.load({ ...known, isOrder }), onOpen, onReturn(navigation))
  useDeadline(turn?.until, offer.reload)
  useNothingLeft(offer.data !== undefined && turn?.step !== 'recap' && turn?.step !== 'lift')

  return (
    <RecordPage
      title={
        turn?.title ??
        title ??
        translate(isOrder ? 'mybusiness_biz_MyOrderDetail_title' : 'CH_MyCargoDetail_title')
      }
      navigation={navigation}
      store={offer}
      check={deal.check}
      onRefresh={offer.reload}
      foot={(shown) => <DealActions deal={deal} offer={shown} navigation={navigation} />}
    >
      {(shown) => (
        <>
          {turn && <DealHead offer={shown} turn={turn} />}
          <EnquirySummaryCard isDeal isOwn={!shown.isOrder} enquiry={shown} />
          <OfferTerms offer={shown} />
          <DealPapers offer={shown} />
          {turn?.step === 'accept' && (
            <Section padded>
              <Spot at="terms">
                <CheckBox
                  checked={deal.hasReadTerms}
                  label={translate('CH_terms_read')}
                  onPress={deal.toggleTerms}
                />
              </Spot>
            </Section>
          )}
          {turn?.step === 'recap' && <RecapForm recap={deal.recap} offer={shown} />}
          {turn?.step === 'lift' && <LiftForm lift={deal.lift} />}
          {!shown.isOrder && (
            <CloseEnquiry enquiryId={shown.enquiryId} status={shown.cargoStatus} read={deal.read} />
          )}
          {shown.offerStatus === CargoStatus.STATUS_FIXED && (
            <RecommendedServices
              showBuTypeData={Role.Chartering}
              subModule={shown.isOrder ? 'MyOrder' : 'MyCargo'}
              entranceData="Details"
              biType={shown.isOrder ? 'charteringOrderFixed' : 'charteringCargoFixed'}
            />
          )}
        </>
      )}
    </RecordPage>
  )
})
