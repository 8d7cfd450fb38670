import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { gotoTermsWebDetails } from '@/common/pages'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { isChinese } from '@/core/language/language'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { DetailsStore } from '../details/DetailsStore'
import type { QuotationEditStore } from './edit/QuotationEditStore'

interface AgreementProps {
  isChecked?: boolean
  isDisabled?: boolean
  onChange: (agrees: boolean) => void
  /** Before the link to the terms, and after it. */
  sentence: string
  more?: string
}

const Agreement = observer(function Agreement({
  isChecked = false,
  isDisabled,
  onChange,
  sentence,
  more = '',
}: AgreementProps) {
  const flip = isDisabled ? undefined : () => onChange(!isChecked)
  const terms = translate('ME_mybusiness_QuotationPage_TermsAndConditions_title')
  const rest = `${isChinese() ? '。' : '.'}${more}`
  return (
    <Section title={translate('tc_offer_agreement_agreement')} padded>
      <View style={styles.row}>
        <CheckBox
          checked={isChecked}
          disabled={isDisabled}
          accessibilityLabel={`${sentence}${terms}${rest}`}
          onPress={flip}
        />
        <Text style={styles.sentence}>
          <Text onPress={flip}>{sentence}</Text>
          <Text role="link" style={styles.link} onPress={gotoTermsWebDetails}>
            {terms}
          </Text>
          {rest}
        </Text>
      </View>
    </Section>
  )
})

/** Whoever sends a quotation agrees to the terms, and whoever accepts one. Others are not asked. */
export const QuotationAgreement = observer(function QuotationAgreement({
  store,
  editStore,
}: {
  store: DetailsStore
  editStore?: QuotationEditStore
}) {
  if (editStore)
    return (
      <Agreement
        isChecked={editStore.termsAgree}
        onChange={editStore.agreeTerms}
        sentence={translate('ME_mybusiness_QuotationPage_AgreementSending_title')}
      />
    )
  // A ticked box under a quotation that was lost or has expired would say that it was accepted.
  if (!store.isBuyer || !(store.acceptable || store.isOrdered)) return null
  return (
    <Agreement
      isChecked={!store.acceptable || store.quotationAgree}
      isDisabled={!store.acceptable}
      onChange={store.agreeQuotation}
      sentence={translate('ME_mybusiness_QuotationPage_AgreementAccepting_title')}
      more={
        translate('ME_mybusiness_QuotationPage_AgreementIndicates_title') +
        translate('ME_mybusiness_QuotationPage_AgreementAppointed_title')
      }
    />
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppDimens.space_min },
  sentence: { ...textNormalBlack, flex: 1, lineHeight: 22 },
  link: { color: AppColors.baseColor },
})
