import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { FormFields } from '@/components/forms/FormWidgets'
import { say } from '@/components/forms/Widget'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { cardsOf } from '@/rfq/trade'
import { CharteringOfferForm } from '../requestForm'
import { CharterOfferForm } from './CharterOfferForm'

export interface EditSendOfferParams {
  quotationId: string
  rfqId: string
}

/** A ship owner changes an offer for a cargo. The first one is written in the form of requests. */
export default observer(function EditSendOfferScreen({
  route,
  navigation,
}: ScreenProps<EditSendOfferParams>) {
  const { rfqId, quotationId } = route.params
  const store = useWritten(() => new CharterOfferForm(rfqId, quotationId))
  useRefresh(store.open, onOpen)
  useNothingLeft(store.offer.data !== undefined && !store.editable)
  const cards = useMemo(() => cardsOf(CharteringOfferForm), [])
  const canPost = store.offer.data && store.editable
  return (
    <RecordPage
      title={translate('lang_Quotation')}
      navigation={navigation}
      rightText={canPost ? translate('lang_Post') : undefined}
      onRightPress={store.post}
      // Once it is there nothing loads again, or that would replace what the user has typed.
      store={store.offer.data ? undefined : store.offer}
    >
      {cards.map(({ title, fields }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the cards of a form stay as they are
        <Section key={index} title={say(title)}>
          <FormFields fields={fields} store={store.form} navi={navigation} />
        </Section>
      ))}
    </RecordPage>
  )
})
