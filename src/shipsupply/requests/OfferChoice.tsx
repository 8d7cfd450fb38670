import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import type { SupplyEnquiry } from './records'

interface OfferChoiceProps {
  enquiry: SupplyEnquiry
  onChoice(quotationId: string): void
}

/** Several suppliers have answered: the page shows one of their offers, the best one first. */
export const OfferChoice = observer(function OfferChoice({ enquiry, onChoice }: OfferChoiceProps) {
  const { offers, quotationId: shown, currency } = enquiry
  if (offers.length < 2) return null
  return (
    <Section title={`${translate('SS_Quotation')} (${offers.length})`}>
      <View accessibilityRole="radiogroup" style={styles.offers}>
        {offers.map(({ quotationId, storeName, grandTotalAmount, expiredTime }, index) => (
          <CheckBox
            key={quotationId}
            kind="radio"
            accessibilityLabel={`${storeName}, ${money(grandTotalAmount, currency)}`}
            checked={quotationId === shown}
            onPress={() => onChoice(quotationId)}
          >
            <View style={styles.offer}>
              <View style={styles.texts}>
                <Text numberOfLines={2} style={textNormalBlack}>
                  {storeName}
                </Text>
                {expiredTime ? (
                  <Text style={textSmallGrey}>
                    {`${translate('lang_Valid_Till')} ${format(expiredTime, DISPLAY_TIME_V1)}`}
                  </Text>
                ) : null}
              </View>
              <Text style={[styles.price, index === 0 && styles.best]}>
                {money(grandTotalAmount, currency)}
              </Text>
            </View>
          </CheckBox>
        ))}
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  offers: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_min },
  offer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    paddingVertical: AppDimens.space_min,
  },
  texts: { flex: 1, gap: AppDimens.space_2 },
  price: { ...textNormalBlack, fontWeight: AppDimens.weight_700 },
  best: { color: AppColors.green },
})
