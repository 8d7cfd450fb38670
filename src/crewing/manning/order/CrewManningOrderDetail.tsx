import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { CrewingStatus } from '@/chat'
import { readTime } from '@/common/dates'
import { ShadowNote } from '@/components/display/NoteBar'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { useDeadline } from '@/kit/page/useDeadline'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { EnquiryParams } from '../../routes'
import { CrewTexts } from '../CrewTexts'
import { AgreedCrew } from './AgreedCrew'
import { EnquiryFacts } from './EnquiryFacts'
import { OwnEnquiry } from './OwnEnquiry'

/** The owner's page of an enquiry. What an agency has quoted is confirmed here. */
export default observer(function CrewManningOrderDetail({ navigation, route }: ScreenProps<EnquiryParams>) {
  const [enquiry] = useState(() => new OwnEnquiry(route.params.orderId))
  const { record, isUntold, confirm, tell } = enquiry
  const load = () => {
    void CrewTexts.load()
    void enquiry.load()
  }
  useRefresh(load, onOpen, onReturn(navigation))
  const isQuoted = record.data?.status === CrewingStatus.PENDING_CONFIRM
  useDeadline(isQuoted ? readTime(record.data?.expireDate) : undefined, record.reload)

  return (
    <RecordPage
      title={translate('Crew_Manning_Title_Details')}
      navigation={navigation}
      store={record}
      foot={({ status }) =>
        status === CrewingStatus.PENDING_CONFIRM ? (
          <BottomButtonBar title={translate('Crew_Manning_Confirm')} buttonName="Confirm" onPress={confirm} />
        ) : (
          isUntold && <BottomButtonBar title={translate('lang_send_again')} onPress={() => tell(status)} />
        )
      }
    >
      {(data) => (
        <>
          {isUntold && <ShadowNote text={translate('Crew_Manning_Not_Told')} />}
          <EnquiryFacts enquiry={data} />
          <AgreedCrew enquiry={data} />
        </>
      )}
    </RecordPage>
  )
})
