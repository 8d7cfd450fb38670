import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { ConversationStore } from '@/chat'
import { formatCurrency } from '@/common/numbers'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textNormalGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ResultPage } from '../ResultPage'
import { LedraStore } from './LedraStore'
import { leaveCredit } from './leaveCredit'

/** What an enquiry has found: the credit service opens the account. The wallet has the application, with all its steps. */
export default observer(function CreditActiveContactScreen({ navigation }: ScreenProps) {
  const { creditLimit, isInReview } = LedraStore
  return (
    <ResultPage
      header={translate('CD_title_ledra')}
      onLeftPress={() => leaveCredit(navigation)}
      title={translate(creditLimit ? 'CD_your_indicative_credit_limit_is' : 'CD_submission_successful')}
      text={creditLimit ? undefined : translate('CD_please_contact_service')}
      button={translate('CD_contact_us_to_active_your_credit')}
      onPress={() => ConversationStore.getCreditChat()}
    >
      {creditLimit ? (
        <>
          <Text style={styles.amount}>
            {formatCurrency(creditLimit, 0)}
            <Text style={textMiddleBlack}> USD</Text>
          </Text>
          <Text style={styles.note}>{translate('CD_amount_is_indicative_only')}</Text>
        </>
      ) : null}
      {isInReview && <Text style={styles.note}>{translate('CD_documents_in_review')}</Text>}
      <TextButton
        buttonText={translate('CD_mybusiness_credit_application')}
        color={AppColors.baseColor}
        onPress={() => navigation.navigate('MyWalletScreen')}
      />
    </ResultPage>
  )
})

const styles = StyleSheet.create({
  amount: {
    textAlign: 'center',
    fontSize: AppDimens.MySize(36),
    fontWeight: AppDimens.weight_700,
    color: AppColors.baseColor,
  },
  note: { ...textNormalGrey, textAlign: 'center' },
})
