import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { CrewingStatus } from '@/chat'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { sendWritten } from '@/rfq'
import type { EnquiryParams } from '../../routes'
import { CrewManningApi } from '../CrewManningApi'
import { CrewTexts } from '../CrewTexts'
import { CrewTable } from '../crew/CrewTable'
import { CrewTotals } from '../crew/CrewTotals'
import { postCard } from '../dealchat/postCard'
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
  useEffect(() => {
    void CrewTexts.load()
    void enquiry.load(orderId)
  }, [enquiry, orderId])

  const submit = async () => {
    const before = enquiry.data
    if (!before || !check.passes()) return
    const call = () => CrewManningApi.saveManningQuotation({ ...quotation.terms, enquiryId: before.id })
    if (!(await sendWritten(call, { answers: quotation.read }))) return
    // From here on, only newer changes are unsent.
    crew.take(crew.rows)
    await enquiry.reload()
    // Whoever has let the enquiry run out hears of it in words, if at all.
    if (before.status === CrewingStatus.EXPIRED) return
    const isUpdate = before.status === CrewingStatus.PENDING_CONFIRM
    await postCard(before.id, { ownerId: before.createdBy, isUpdate })
  }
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
            footerButtonClick={submit}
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
                  <CrewTable crew={crew} ship={record} isPriced />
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
