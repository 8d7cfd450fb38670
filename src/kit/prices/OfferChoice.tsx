import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { MyParseFloat } from '@/common/numbers'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Section } from '../page/Section'
import { money } from './money'

export interface ListedOffer {
  id: string
  name: string
  /** Below the name: until when it holds. */
  note?: string
  amount?: number
  /** Where it is not that of the others. */
  currency?: string
}

interface OfferChoiceProps {
  title: string
  offers: readonly ListedOffer[]
  currency?: string
  /** The one that the page shows. */
  shown?: string
  onChoice(id: string): void
}

/** Nothing is not a price. */
const priceOf = ({ amount, currency }: ListedOffer, usual?: string) =>
  MyParseFloat(amount) ? money(amount, currency ?? usual) : EMPTY_PLACEHOLDER

/** Several sellers have answered: the page shows one of their offers. Nothing where there is no choice. */
export const OfferChoice = observer(function OfferChoice({
  title,
  offers,
  currency,
  shown,
  onChoice,
}: OfferChoiceProps) {
  if (offers.length < 2) return null
  const currencies = new Set(offers.map((offer) => offer.currency ?? currency))
  const lowest =
    currencies.size === 1 &&
    Math.min(...offers.map(({ amount }) => MyParseFloat(amount) || Number.POSITIVE_INFINITY))
  return (
    <Section title={`${title} (${offers.length})`}>
      <View accessibilityRole="radiogroup" style={styles.offers}>
        {offers.map((offer) => {
          const { id, name, note, amount } = offer
          const price = priceOf(offer, currency)
          return (
            <CheckBox
              key={id}
              kind="radio"
              accessibilityLabel={`${name}, ${price}`}
              checked={id === shown}
              onPress={() => onChoice(id)}
            >
              <View style={styles.offer}>
                <View style={styles.texts}>
                  <Text numberOfLines={2} style={textNormalBlack}>
                    {name}
                  </Text>
                  {note ? <Text style={textSmallGrey}>{note}</Text> : null}
                </View>
                <Text style={[styles.price, MyParseFloat(amount) === lowest && styles.lowest]}>{price}</Text>
              </View>
            </CheckBox>
          )
        })}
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
  lowest: { color: AppColors.green },
})
