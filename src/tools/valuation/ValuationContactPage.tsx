import { observer } from 'mobx-react-lite'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ContactBlock, DealPage, type DealPageProps, Section, Spot } from '@/rfq'
import type { ValuationContact } from './ValuationContact'

interface Props extends Pick<DealPageProps<undefined>, 'title' | 'rightText' | 'onRightPress' | 'foot'> {
  store: ValuationContact
  navigation: ScreenNavigation
}

const ROWS = ['contactName', 'companyName', 'contactEmail', 'contactNo'] as const

/** Who asks, and for what. */
export const ValuationContactPage = observer(function ValuationContactPage({ store, ...page }: Props) {
  return (
    <DealPage {...page} check={store.check}>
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
    </DealPage>
  )
})
