/*
 * Draws one page for both kinds of limit request: the present figures, the field for the amount
 * and a link to the requirements. The figures come from the shared `paymentStore`, while the
 * amount lives in a `LimitRequest` of this page. A press on the button passes through `apply` to
 * that request, which starts the money action.
 */
import { observer } from 'mobx-react-lite'
import { Keyboard, StyleSheet, Text } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { isChinese } from '@/core/language/language'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { CREDIT_REQUIREMENTS_URL } from '@/core/settings/ApiEndpoints'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import { openLink } from '@/platform/links'
import { AccountMenu } from '../accounts/AccountMenu'
import { paymentConfig } from '../accounts/menus'
import { paymentStore } from '../accounts/PaymentStore'
import { MOST_DIGITS } from '../amountIn'
import { LimitRequest } from './LimitRequest'

/**
 * Chinese gets `lang=zh`, and each other language gets `lang=en`. A link that does not open leaves
 * a warning in the console and the page as it is.
 */
async function openRequirements() {
  const address = `${CREDIT_REQUIREMENTS_URL}?lang=${isChinese() ? 'zh' : 'en'}`
  if (!(await openLink(address))) console.warn('An error occurred', address)
}

interface Props {
  kind: LimitRequest['kind']
  navigation: ScreenNavigation
}

/** The company's present credit, and the amount that it asks for. */
export const LimitRequestPage = observer(function LimitRequestPage({ kind, navigation }: Props) {
  const request = useWritten(() => new LimitRequest(kind))
  // The figures are read on opening and again on return, since they may have changed while another
  // screen was in front.
  useRefresh(paymentStore.getCreditData, onOpen, onReturn(navigation))
  // The keyboard goes first, so that it does not cover what the request shows next.
  const apply = () => {
    Keyboard.dismiss()
    return request.apply(navigation)
  }
  // The empty `blank` account lets the form be used when the credit cannot be read. Its fields are
  // undefined, and the figures then show as USD 0.00. The amount is not compared with these
  // figures here, so a failed read does not stop a request.
  return (
    <RecordPage
      title={translate(kind.title)}
      navigation={navigation}
      renderRight={() => <AccountMenu data={paymentConfig.credit} currentScreen={kind.route} />}
      store={paymentStore.credit}
      blank={{}}
      onRefresh={paymentStore.getCreditData}
      foot={<BottomButton title={translate('BU_button_apply')} onPress={apply} />}
    >
      {(account) => (
        <>
          <Text style={textSmallGrey}>{translate(kind.description)}</Text>
          <Section>
            {kind.figures.map(([labelKey, field]) => (
              <FieldRow
                key={field}
                frame="line"
                label={translate(labelKey)}
                value={money(account[field], translate('lang_USD'))}
              />
            ))}
            <FieldRow
              required
              label={`${translate(kind.amount)} (${translate('lang_USD2')})`}
              placeholder={translate(kind.placeholder)}
              input={{
                decimals: 2,
                maxLength: MOST_DIGITS,
                clear: true,
                value: request.creditLimit,
                onChangeText: request.setCreditLimit,
              }}
            />
          </Section>
          <Text style={textSmallGrey}>
            {`${translate(kind.requirements).trim()} `}
            <Text role="link" style={styles.link} onPress={() => void openRequirements()}>
              {translate('payment_creditApp_clickHere')}
            </Text>
          </Text>
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({ link: { color: AppColors.baseColor } })
