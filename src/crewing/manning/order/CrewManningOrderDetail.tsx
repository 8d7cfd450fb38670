import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CrewingStatus } from '@/chat'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { asRead, sendStep } from '@/rfq'
import type { EnquiryParams } from '../../routes'
import { CrewManningApi } from '../CrewManningApi'
import { CrewTexts } from '../CrewTexts'
import { postCard } from '../dealchat/postCard'
import { termsIn } from '../termsIn'
import { AgreedCrew } from './AgreedCrew'
import { EnquiryFacts } from './EnquiryFacts'

/** The owner's page of an enquiry. What an agency has quoted is confirmed here. */
export default observer(function CrewManningOrderDetail({ navigation, route }: ScreenProps<EnquiryParams>) {
  const { orderId } = route.params
  const [enquiry] = useState(() => new Loaded(CrewManningApi.queryManningEnquiryById))
  const load = () => {
    void CrewTexts.load()
    void enquiry.load(orderId)
  }
  useRefresh(load, onOpen, onReturn(navigation))

  const confirm = async () => {
    const answer = await sendStep(() => CrewManningApi.comfirmManningQuotation(orderId), {
      answers: asRead(enquiry, (quoted) => [quoted.status, termsIn(quoted)]),
    })
    if (!answer) return
    await enquiry.reload()
    await postCard(orderId)
  }
  return (
    <RecordPage
      title={translate('Crew_Manning_Title_Details')}
      navigation={navigation}
      store={enquiry}
      foot={({ status }) =>
        status === CrewingStatus.PENDING_CONFIRM && (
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
