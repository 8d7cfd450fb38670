import { observer } from 'mobx-react-lite'
import { CrewingStatus } from '@/chat'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { CrewTexts } from '../CrewTexts'
import { type ManningEnquiry, OWN_CREW } from '../records'
import { stateOf, statusWord } from './statusWords'

/** Heads the page of an enquiry, for both sides. */
export const EnquiryFacts = observer(function EnquiryFacts({ enquiry }: { enquiry: ManningEnquiry }) {
  const { status, enquiryNo, createdDate, expireDate, vesselType, packetId, enquiryDetailList } = enquiry
  const size = enquiryDetailList[0]?.vesselSpecific
  const isOwnCrew = packetId === OWN_CREW
  return (
    <Section
      title={translate('Crew_Manning_service')}
      end={<StatusTag text={statusWord(status)} state={stateOf(status)} />}
      padded
    >
      <InfoRows
        rows={[
          { leftText: translate('Crew_Manning_Enquiry_ID'), rightText: enquiryNo },
          {
            leftText: translate('Crew_Manning_Created_At'),
            rightText: format(createdDate, DISPLAY_TIME_V1),
          },
          status !== CrewingStatus.QUOTATION_CONFIRMED && {
            leftText: translate('Crew_Manning_This_Order_will_expire_at'),
            rightText: format(expireDate, DISPLAY_TIME_V1),
          },
          {
            leftText: translate('Crew_Manning_Vessel_Type'),
            rightText: CrewTexts.vesselType(vesselType),
          },
          (isOwnCrew || size) && {
            leftText: translate('Crew_Manning_Package'),
            rightText: isOwnCrew ? translate('Crew_Manning_Customize') : CrewTexts.vesselSpecific(size ?? ''),
          },
        ]}
      />
    </Section>
  )
})
