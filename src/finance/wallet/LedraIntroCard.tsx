import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { LedraStore } from '../line/LedraStore'
import { creditTerms } from '../line/terms'

/** Wins a company for the credit line. */
export const LedraIntroCard = observer(function LedraIntroCard({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  // Who has asked, and was found no limit, hears how it goes on.
  const next = LedraStore.state ? 'CreditSubmissionSuccessScreen' : 'LedraScreen'
  return (
    <Section>
      <Picture source={images.payment.icon_paper_corner} style={styles.corner} />
      <View style={styles.terms}>
        <Text accessibilityRole="header" style={styles.title}>
          {translate('CD_optimise_working_capital')}
        </Text>
        {creditTerms().map(({ value, unit, caption }) => (
          <View key={caption} style={styles.term}>
            <Picture source={images.icon.check} size={20} />
            <Text style={[textNormalGrey, styles.fill]}>
              {`${caption} `}
              <Text style={styles.value}>{`${value} ${unit}`}</Text>
            </Text>
          </View>
        ))}
      </View>
      <ActionBar
        actions={[
          {
            title: translate('CD_instant_credit_limit_enquiry'),
            onPress: () => navigation.navigate(next),
          },
        ]}
      />
    </Section>
  )
})

const CORNER = 40

const styles = StyleSheet.create({
  fill: { flex: 1 },
  corner: { position: 'absolute', top: 0, right: 0, width: CORNER, height: CORNER },
  terms: { gap: AppDimens.space_small, padding: AppDimens.space },
  title: { ...textMiddleBlack, fontWeight: AppDimens.weight_700, marginRight: CORNER - AppDimens.space },
  term: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  value: { fontWeight: AppDimens.weight_700, color: AppColors.textBlack },
})
