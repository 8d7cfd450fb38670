import { observer } from 'mobx-react-lite'
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { useLargeText } from '@/components/look/useLargeText'
import { hasTranslationValue, translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { Figure } from './PaymentStore'

/** By the type of the view: credit, cash, settlements. */
const KINDS = [
  { title: 'CD_Account_Overview', columns: 3, margins: 76 },
  { title: 'lang_Account_Balance', columns: 3, margins: 96 },
  { title: 'My_Settlement_Overview', columns: 2, margins: 52 },
] as const

interface Props {
  type: 0 | 1 | 2
  data: readonly Figure[]
  style?: StyleProp<ViewStyle>
  /** Shows more of it. */
  action?: () => void
}

/** What a figure is called: of a cash balance the currency. */
export function nameOf({ titleKey = '', title, currency }: Figure) {
  const text = translate(titleKey)
  const known = hasTranslationValue(text) ? text : title || titleKey
  if (known) return `${known}\n${currency}`.trim()
  const name = translate(`lang_${currency}`)
  return hasTranslationValue(name) ? name : currency
}

/** The figures of an account side by side. */
export const AccountView = observer(function AccountView({ type, data, style, action }: Props) {
  const { title, columns, margins } = KINDS[type]
  const isLarge = useLargeText()
  const width = isLarge ? undefined : (AppDimens.width - margins) / columns
  const more = action && (
    <ImageButton icon={images.icon.next} accessibilityLabel={translate('lang_more')} onPress={action} />
  )
  return (
    <View style={style}>
      <Section title={translate(title)} end={more} padded>
        <ScrollView horizontal={!isLarge} showsHorizontalScrollIndicator={false}>
          {data.map((figure, index) => (
            <View
              key={`${figure.titleKey} ${figure.currency}`}
              style={[styles.column, { width }, !isLarge && index < data.length - 1 && styles.border]}
            >
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
                {figure.Balances}
              </Text>
              <Text style={styles.name}>{nameOf(figure)}</Text>
            </View>
          ))}
        </ScrollView>
      </Section>
    </View>
  )
})

const styles = StyleSheet.create({
  column: { gap: AppDimens.space_4, paddingHorizontal: AppDimens.space_4 },
  border: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: AppColors.line },
  amount: { ...textNormalBlack, textAlign: 'center', fontWeight: AppDimens.weight_700 },
  name: { ...textSmallGrey, textAlign: 'center' },
})
