import { observer } from 'mobx-react-lite'
import type { ReactElement, ReactNode } from 'react'
import { ActionBar, type Actions } from '@/components/buttons/ActionBar'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { AnonymityRow } from '../../common/AnonymityRow'
import { contactRows } from '../../common/dealRows'
import type { Poster } from '../../records'
import type { PostingStore } from './PostingStore'

interface PostingPageProps<Posted extends Poster> {
  title: string
  navigation: ScreenNavigation
  store: PostingStore<Posted>
  isOwn(posting: Posted): boolean
  /** Whoever has posted it can still hide behind it. */
  canHide?(posting: Posted): boolean
  /** What others may do. */
  actions(posting: Posted): Actions
  /** What its poster may do besides. */
  ownActions?(posting: Posted): Actions
  /** What is known of it. */
  children(posting: Posted): ReactNode
}

/** Of somebody who has left it out, as the forms begin. */
const SINGAPORE = { contactNoCountry: '65', countryCode: 'SG' }

const ContactCard = observer(function ContactCard({ poster }: { poster: Poster }) {
  const { contactNoCountry, countryCode } = poster
  const country = contactNoCountry ? { contactNoCountry, countryCode } : SINGAPORE
  return (
    <Section
      padded
      title={translate('ME_mybusiness_account_AccountConfig_ContactInformation_title')}
      end={poster.autFlag === '1' && <Picture source={images.icon.verify} size={20} />}
    >
      <InfoRows rows={contactRows({ ...poster, ...country })} />
    </Section>
  )
})

/** A cargo or a vessel on the market: who has posted it has the switch. */
export const PostingPage = observer(function PostingPage<Posted extends Poster>({
  title,
  navigation,
  store,
  isOwn,
  canHide = isOwn,
  actions,
  ownActions,
  children,
}: PostingPageProps<Posted>) {
  // Whose it is turns out with the sign-in.
  useRefresh(store.load, onOpen, onReturn(navigation), onSignIn)
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      store={store.posting}
      foot={(posting) => {
        const shown = (isOwn(posting) ? ownActions : actions)?.(posting)
        return shown && <ActionBar actions={shown} />
      }}
    >
      {(posting) => (
        <>
          {children(posting)}
          {isOwn(posting) && canHide(posting) && (
            <Section>
              <AnonymityRow isOn={store.isAnonymous} onChange={store.setAnonymous} />
            </Section>
          )}
          <ContactCard poster={posting} />
        </>
      )}
    </RecordPage>
  )
}) as <Posted extends Poster>(props: PostingPageProps<Posted>) => ReactElement
