/*
 * Draws the extra costs of an offer as a list that can grow and shrink. The rows come from
 * offer.costs, and adding, typing and deleting all go back to the offer, which stays the one
 * holder of the list. Amounts are handed over as the text that was typed.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { NumberBox } from '@/components/inputs/NumberBox'
import { TextBox } from '@/components/inputs/TextBox'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { LineRows } from '@/kit/form/LineRows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import type { AddedCost, OrderOffer } from './OrderOffer'
import { typedBox } from './typedBox'

interface OfferProps {
  offer: OrderOffer
}

/** What comes on top of the prices. */
export const Costs = observer(function Costs({ offer }: OfferProps) {
  // One Spot surrounds the whole list, so the place named costs stands for all rows together and
  // not for a single one.
  return (
    <Section title={translate('ME_mybusiness_additionalcost_commonheader_title')}>
      <Spot at="costs">
        <LineRows lines={offer.costs} addText={translate('SS_co_add_cost')} onAdd={offer.addCost}>
          {(cost, index) => <Cost cost={cost} place={index + 1} offer={offer} />}
        </LineRows>
      </Spot>
    </Section>
  )
})

/**
 * The place is the index plus 1 and serves the labels alone: the row at index 0 is read out as 1.
 * The offer is told which row is meant by the cost object itself, so removing a row above does not
 * misdirect a later edit.
 */
const Cost = observer(function Cost({ cost, place, offer }: OfferProps & { cost: AddedCost; place: number }) {
  // A placeholder vanishes once something is typed, so these names also go into the accessibility
  // labels. The delete button names the cost type if there is one, else the place.
  const [name, amount] = [translate('ME_mybusiness_additionalcost_lable_display'), translate('lang_Amount')]
  return (
    <View style={styles.cost}>
      <TextBox
        accessibilityLabel={`${name} ${place}`}
        placeholder={name}
        maxLength={50}
        value={cost.costType}
        onChangeText={(costType) => offer.setCost(cost, { costType })}
        style={styles.name}
      />
      <NumberBox
        accessibilityLabel={`${amount} ${place}`}
        placeholder={translate('lang_USD')}
        maxLength={10}
        value={cost.amount}
        onChangeText={(typed) => offer.setCost(cost, { amount: typed })}
        style={styles.amount}
      />
      <ImageButton
        icon={images.icon.delete}
        accessibilityLabel={`${translate('lang_delete')} ${cost.costType || place}`}
        onPress={() => offer.removeCost(cost)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  cost: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 56,
    paddingHorizontal: AppDimens.margin,
  },
  name: { ...typedBox, flex: 3 },
  amount: { ...typedBox, flex: 2, textAlign: 'right' },
})
