import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { ImageButton } from '@/components/buttons/ImageButton'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import type { ContactPerson } from '../../MiniSiteApi'
import { readOwnCompany } from '../../ownCompany'

const phoneOf = ({ mobile, phoneDialingCode }: ContactPerson) =>
  mobile && phoneDialingCode ? `+${phoneDialingCode} ${mobile}` : mobile

/** Whom visitors of the company's pages can ask. */
export default observer(function EditContactInfoScreen({ navigation }: ScreenProps) {
  const [page] = useState(() => new Loaded(readOwnCompany))
  useRefresh(page.load, onOpen, onReturn(navigation))
  return (
    <RecordPage
      title={translate('Supplier_EditContactInfoScreen_commonheader_title')}
      navigation={navigation}
      store={page}
    >
      {({ contact: people = [] }) =>
        people.length > 0 ? (
          people.map((person, index) => (
            <ContactInfoCard
              // biome-ignore lint/suspicious/noArrayIndexKey: contacts have no ids
              key={index}
              person={person}
              onPress={() => navigation.navigate('EditSingleContactScreen', { index })}
            />
          ))
        ) : (
          <EmptyView title={translate('lang_text_noresult')} />
        )
      }
    </RecordPage>
  )
})

interface CardProps {
  person: ContactPerson
  onPress: () => void
}

const ContactInfoCard = observer(function ContactInfoCard({ person, onPress }: CardProps) {
  const row = (label: string, rightText?: string) => ({ leftText: translate(label), rightText })
  return (
    <Section
      padded
      title={person.name || EMPTY_PLACEHOLDER}
      end={
        <ImageButton
          icon={images.icon.edit}
          accessibilityLabel={`${translate('Edit')} ${person.name ?? ''}`.trim()}
          onPress={onPress}
        />
      }
    >
      <InfoRows
        rows={[
          row('lang_info_department', person.department),
          row('lang_job_title', person.designation),
          row('lang_company_profile_contact_number', phoneOf(person)),
          row('subscription_options_email', person.email),
        ]}
      />
    </Section>
  )
})
