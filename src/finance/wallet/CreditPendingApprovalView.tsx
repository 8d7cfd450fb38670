import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { FixedFormat } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { CREDIT_EMAIL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { LedraStore } from '../line/LedraStore'

/** The credit service looks at the application. */
export const CreditPendingApprovalView = observer(function CreditPendingApprovalView() {
  const { creditLimit } = LedraStore
  return (
    <Section padded>
      <EmptyView icon={images.payment.icon_pending_approval} />
      <Text style={styles.text}>
        {translate('CD_your_activation_request_for_the_credit_limit_of')}{' '}
        <Text style={styles.value}>{creditLimit ? FixedFormat(creditLimit) : EMPTY_PLACEHOLDER}</Text>{' '}
        {translate('CD_any_queries_pertaining_contact')} <Text style={styles.value}>{CREDIT_EMAIL}</Text>
      </Text>
    </Section>
  )
})

const styles = StyleSheet.create({
  text: {
    ...textNormalBlack,
    paddingBottom: AppDimens.space_huge,
    lineHeight: AppDimens.MySize(22),
    textAlign: 'center',
  },
  value: { color: AppColors.baseColor },
})
