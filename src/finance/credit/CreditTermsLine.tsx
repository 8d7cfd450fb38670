import { observer } from 'mobx-react-lite'
import { gotoTermsWebDetailsCredits } from '@/common/pages'
import { translate } from '@/i18n/translate'
import { TermsLine } from '../TermsLine'

interface CreditTermsLineProps {
  formStore: { termsHasChecked: boolean; toggleTermsHasChecked(): void }
  /** Before the link to the terms, and after it. */
  terms?: string
  nextText?: string
  /** false leaves out the link. */
  showTermsText?: boolean
}

/** Whoever uses credit agrees to its terms. */
export const CreditTermsLine = observer(function CreditTermsLine({
  formStore,
  terms = translate('createrfq_common_agreement'),
  nextText = translate('BU_governing'),
  showTermsText = true,
}: CreditTermsLineProps) {
  return (
    <TermsLine
      checked={formStore.termsHasChecked}
      onPress={formStore.toggleTermsHasChecked}
      before={terms}
      // The sentence goes on after it: without its full stop.
      link={showTermsText ? translate('rfq_common_TAndC').slice(0, -1) : undefined}
      after={nextText}
      onLink={gotoTermsWebDetailsCredits}
    />
  )
})
