import { observer } from 'mobx-react-lite'
import { gotoTermsWebDetailsCredits } from '@/common/pages'
import { translate } from '@/i18n/translate'
import { TermsLine } from '../TermsLine'

interface CreditTermsLineProps {
  formStore: { termsHasChecked: boolean; toggleTermsHasChecked(): void }
}

/** Whoever uses credit agrees to its terms. */
export const CreditTermsLine = observer(function CreditTermsLine({ formStore }: CreditTermsLineProps) {
  return (
    <TermsLine
      checked={formStore.termsHasChecked}
      onPress={formStore.toggleTermsHasChecked}
      before={translate('createrfq_common_agreement')}
      // The sentence goes on after it: without its full stop.
      link={translate('rfq_common_TAndC').slice(0, -1)}
      after={translate('BU_governing')}
      onLink={gotoTermsWebDetailsCredits}
    />
  )
})
