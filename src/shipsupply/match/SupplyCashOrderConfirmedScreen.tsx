/*
 * Fills the confirmation page with two numbered ways to go on when the account cannot pay for a
 * match. The first has a button back to the page below, the second is a text with the supply
 * address for contact beneath it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { SUPPLY_EMAIL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Contacts } from '@/kit/page/Contacts'
import { Section } from '@/kit/page/Section'
import { ConfirmedPage } from './ConfirmedPage'
import type { MatchParams } from './SupplyDetailsOfferScreen'

/** The company has no account from which a match could be paid. */
export default observer(function SupplyCashOrderConfirmedScreen(props: ScreenProps<MatchParams>) {
  // Nothing about the payment is changed here: the button only goes back, and another way has to
  // be chosen on the page it returns to. isPaid is not passed, unlike on the page for a match paid
  // from the account.
  return (
    <ConfirmedPage {...props} text={translate('SS_payment_not_have_enough_balance')}>
      <View style={styles.ways}>
        <Section padded>
          <Text style={textNormalBlack}>1. {translate('SS_payment_change')}</Text>
          <TextButton
            buttonText={translate('SS_payment_less_changenow')}
            color={AppColors.baseColor}
            textAlign="left"
            style={styles.link}
            onPress={() => props.navigation.goBack()}
          />
          <Text style={textNormalBlack}>2. {translate('SS_payment_lesscredit_limit')}</Text>
        </Section>
        <Contacts address={SUPPLY_EMAIL} />
      </View>
    </ConfirmedPage>
  )
})

const styles = StyleSheet.create({
  ways: { gap: AppDimens.space_small },
  link: { justifyContent: 'center', minHeight: 44 },
})
