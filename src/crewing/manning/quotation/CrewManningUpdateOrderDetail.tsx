import { observer } from 'mobx-react-lite'
import { CrewingStatus } from '@/chat'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { EnquiryParams } from '../../routes'
import { CrewTexts } from '../CrewTexts'
import { CrewTable } from '../crew/CrewTable'
import { CrewTotals } from '../crew/CrewTotals'
import { AgreedCrew } from '../order/AgreedCrew'
import { EnquiryFacts } from '../order/EnquiryFacts'
import type { ManningEnquiry } from '../records'
import { ManningQuotation } from './ManningQuotation'
import { ServiceFees } from './ServiceFees'

const isAgreed = ({ status }: ManningEnquiry) => status === CrewingStatus.QUOTATION_CONFIRMED

/** The agency's page of an enquiry: its quotation, until the owner has confirmed it. */
export default observer(function CrewManningUpdateOrderDetail({
  navigation,
  route,
}: ScreenProps<EnquiryParams>) {
  const { orderId } = route.params
  const quotation = useWritten(() => new ManningQuotation())
  const { enquiry, crew, check } = quotation
  useNothingLeft(enquiry.data !== undefined && isAgreed(enquiry.data))
  const load = () => {
    void CrewTexts.load()
    void enquiry.load(orderId)
  }
  useRefresh(load, onOpen, onReturn(navigation))

  return (
    <RecordPage
      title={translate('Crew_Manning_Title_Quote')}
      navigation={navigation}
      store={enquiry}
      check={check}
      foot={(record) =>
        !isAgreed(record) && (
          <PriceFooterBar
            amountName={translate('Crew_Manning_Total_Monthly_Salary')}
            amountValue={crew.monthlyPay}
            titles={[translate('Crew_Manning_Submit')]}
            footerButtonClick={quotation.submit}
          />
        )
      }
    >
      {(record) => (
        <>
          <EnquiryFacts enquiry={record} />
          {isAgreed(record) ? (
            <AgreedCrew enquiry={record} />
          ) : (
            <>
              <Section title={translate('Crew_Manning_Salary')}>
                <Spot at="crew">
                  <CrewTable
                    isPriced
                    crew={crew}
                    ship={{ vesselType: record.vesselType, packetId: record.packetId }}
                  />
                </Spot>
                <CrewTotals size={crew.size} monthlyPay={crew.monthlyPay} />
              </Section>
              <ServiceFees quotation={quotation} />
            </>
          )}
        </>
      )}
    </RecordPage>
  )
})
