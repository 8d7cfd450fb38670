import type { ReactElement } from 'react'
import { Text } from 'react-native'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { Section } from '../page/Section'
import { CollapsibleSection } from './CollapsibleSection'
import { ExpandableRow } from './ExpandableRow'
import { ExpandableSection, SectionHeader } from './ExpandableSection'
import { InfoRows, phoneRow } from './InfoRows'
import { DetailRows } from './ItemInfoRow'
import { PartyCard } from './PartyCard'
import { RatingSummary } from './RatingSummary'
import { ReceivedReviewView } from './ReceivedReviewView'
import { RecordInChat } from './RecordInChat'
import { StatusTag } from './StatusTag'
import { HorizentalSteps, Steps } from './Steps'
import { Timeline } from './Timeline'

const nothing = () => {}
const events = ['Offer accepted', 'Offer sent', 'Enquiry opened by the supplier']

const enquiry = [
  { title: 'ETA', content: '2027-01-01T15:04:00Z', format: 'date', pattern: 'YYYY-MM-DD HH:mm', must: true },
  { title: 'Terminal / Berth', content: '' },
  { title: 'Remarks', content: 'Delivery by launch if she stays at the anchorage.', oneColumn: true },
]

const review = {
  userName: 'Mara Lindqvist',
  userAvatar: '',
  anonymous: false,
  category: 'MS',
  userCompanyName: 'Northern Lantern Shipping',
  userCompanyLogoUrl: '',
  createTime: 1798000000000,
  rating: 4.3,
  priceRating: 4,
  qualityRating: 5,
  serviceRating: 4,
  pictures: [],
  review: 'Two divers on board within the hour, and done before the pilot came.',
}

export const samples: Record<string, () => ReactElement> = {
  RecordInChat: () => (
    <RecordInChat
      title="SS006037"
      end={<StatusTag text="Unpaid" isUrgent />}
      rows={[{ leftText: 'Delivery Port', rightText: 'Singapore' }]}
      actions={[{ title: 'View Order', onPress: nothing }]}
    >
      <Text style={textSmallGrey}>USD 7,685.20</Text>
    </RecordInChat>
  ),
  StatusTag: () => (
    <>
      <Section title="BU000041" end={<StatusTag text="3 Quotation(s)" isNew />} padded />
      <Section title="BU000042" end={<StatusTag text="Unpaid" isUrgent />} padded />
    </>
  ),
  'CollapsibleSection, DetailRows': () => (
    <>
      <CollapsibleSection title="Enquiry Details">
        <DetailRows rows={enquiry} />
      </CollapsibleSection>
      <CollapsibleSection title="Remarks" isFixed>
        <Text style={textNormalBlack}>By barge</Text>
      </CollapsibleSection>
    </>
  ),
  'InfoRows, phoneRow': () => (
    <Section title="Price" padded>
      <InfoRows
        rows={[
          { leftText: 'Vessel', rightText: 'Northern Light', code: 'NO' },
          { leftText: 'Place of the delivery', rightText: 'Western Anchorage, Singapore, off Raffles' },
          { leftText: 'Remarks' },
          phoneRow('Phone', '81234567', '65'),
          { isLine: true },
          { leftText: 'Total', rightText: 'USD 12,500.00', rightTextStyle: { color: '#C8401A' } },
        ]}
      />
    </Section>
  ),
  PartyCard: () => (
    <>
      <PartyCard
        name="Lion City Bunkers"
        logo={`${SOURCE_URL}/pictures/scene/144/96/3.svg`}
        under={<Text style={textSmallGrey}>BU0001234</Text>}
        onChat={nothing}
        unread={3}
      />
      <PartyCard
        title="Shipowner"
        name="Northern Light Shipping and Trading Company of Trondheim"
        rows={[{ leftText: 'Contact', rightText: 'Ingrid Solheim' }]}
        onChat={nothing}
      />
    </>
  ),
  'Steps, HorizentalSteps': () => (
    <>
      <Section padded>
        <Steps
          steps={[
            {
              title: 'Accepted',
              note: '23 Dec 2026',
              isReached: true,
              mark: <Picture source={images.icon.check} size={16} tintColor="#fff" />,
            },
            { title: 'On subjects', isReached: true },
            { title: 'Fixed' },
          ]}
        />
      </Section>
      <Section padded>
        <HorizentalSteps
          titles={['lang_Timeline_Order_Processing', 'lang_Timeline_Shipment_Status', 'lang_Done']}
          moreStepAfter={2}
        />
      </Section>
    </>
  ),
  Timeline: () => (
    <Section title="History" padded>
      <Timeline entries={events} icon={() => images.icon.infoTimeline}>
        {(text) => (
          <>
            <Text style={textNormalBlack}>{text}</Text>
            <Text style={textSmallGrey}>23 Dec 2026 14:30</Text>
          </>
        )}
      </Timeline>
    </Section>
  ),
  RatingSummary: () => (
    <Section padded>
      <RatingSummary rating={4.3} priceRating={4} qualityRating={4.5} serviceRating={4.4} note="12 reviews" />
    </Section>
  ),
  ReceivedReviewView: () => (
    <Section padded>
      <ReceivedReviewView review={review} />
    </Section>
  ),
  ExpandableRow: () => (
    <Section padded>
      <ExpandableRow
        showAttachment
        textLeft="Recap"
        textCenter="2 files"
        textRight="23 Dec 2026"
        attachment={['Recap.pdf', 'Q88.pdf'].map((documentName) => ({ documentName, fileType: 'PDF' }))}
      />
      <ExpandableRow textLeft="Lift Subjects" />
    </Section>
  ),
  'ExpandableSection, SectionHeader': () => (
    <Section>
      {['Sea experience', 'Education'].map((title, index) => (
        <ExpandableSection
          key={title}
          defaultSwitchedOn={index === 0}
          renderHeader={(isOpen) => (
            <SectionHeader expandable status={isOpen}>
              {title}
            </SectionHeader>
          )}
          renderContent={() => (
            <Section padded>
              <InfoRows rows={[{ leftText: 'Rank', rightText: 'Chief officer' }]} />
            </Section>
          )}
        />
      ))}
      <SectionHeader>{events[0]}</SectionHeader>
    </Section>
  ),
}
