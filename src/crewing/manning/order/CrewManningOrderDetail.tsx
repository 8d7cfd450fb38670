import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CrewingStatus } from '@/chat'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isUnanswered } from '@/core/user/sends'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { asRead, sendStep } from '@/rfq'
import type { EnquiryParams } from '../../routes'
import { CrewManningApi } from '../CrewManningApi'
import { CrewTexts } from '../CrewTexts'
import { postCard } from '../dealchat/postCard'
import type { ManningEnquiry } from '../records'
import { termsIn } from '../termsIn'
import { AgreedCrew } from './AgreedCrew'
import { EnquiryFacts } from './EnquiryFacts'

const { PENDING_CONFIRM, QUOTATION_CONFIRMED } = CrewingStatus
const quoted = (enquiry: ManningEnquiry) => [enquiry.status, termsIn(enquiry)]

/** The owner's page of an enquiry. What an agency has quoted is confirmed here. */
export default observer(function CrewManningOrderDetail({ navigation, route }: ScreenProps<EnquiryParams>) {
  const { orderId } = route.params
  const [enquiry] = useState(() => new Loaded(CrewManningApi.queryManningEnquiryById))
  const load = () => {
    void CrewTexts.load()
    void enquiry.load(orderId)
  }
  useRefresh(load, onOpen, onReturn(navigation))

  const thing = `crew ${orderId}`
  /** The agency learns of it by the card alone: where the answer was lost, that still has to go out. */
  const isToConfirm = ({ status }: ManningEnquiry) =>
    status === PENDING_CONFIRM || (status === QUOTATION_CONFIRMED && isUnanswered(thing))
  const confirm = async () => {
    const sent = (read: ManningEnquiry) => quoted({ ...read, status: QUOTATION_CONFIRMED })
    const answers = asRead(enquiry, quoted, { sent })
    if (!(await sendStep(() => CrewManningApi.comfirmManningQuotation(orderId), { thing, answers }))) return
    await enquiry.reload()
    await postCard(orderId)
  }
  return (
    <RecordPage
      title={translate('Crew_Manning_Title_Details')}
      navigation={navigation}
      store={enquiry}
      foot={(record) =>
        isToConfirm(record) && (
          <BottomButtonBar title={translate('Crew_Manning_Confirm')} buttonName="Confirm" onPress={confirm} />
        )
      }
    >
      {(record) => (
        <>
          <EnquiryFacts enquiry={record} />
          <AgreedCrew enquiry={record} />
        </>
      )}
    </RecordPage>
  )
})
