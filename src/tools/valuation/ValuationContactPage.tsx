import { observer } from 'mobx-react-lite'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ContactBlock } from '@/kit/form/ContactBlock'
import { Spot } from '@/kit/form/Spot'
import { RecordPage, type RecordPageProps } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import type { ValuationContact } from './ValuationContact'

interface Props extends Pick<RecordPageProps<undefined>, 'title' | 'rightText' | 'onRightPress' | 'foot'> {
  store: ValuationContact
  navigation: ScreenNavigation
}

const ROWS = ['contactName', 'companyName', 'contactEmail', 'contactNo'] as const

/** Who asks, and for what. */
export const ValuationContactPage = observer(function ValuationContactPage({ store, ...page }: Props) {
  return (
    <RecordPage {...page} check={store.check}>
      <ContactBlock contact={store.contact} rows={ROWS} required={ROWS} />
      <Spot at="request">
        <Section>
          <RemarksBox
            title={translate('lang_your_request')}
            isRequired
            placeholder={translate('lang_enter_msg')}
            value={store.request}
            onChangeText={store.setRequest}
          />
        </Section>
      </Spot>
    </RecordPage>
  )
})
