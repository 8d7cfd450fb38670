/*
 * Draws the form section for a price range: the currency, the two prices, a preview of both and,
 * if asked for, a tick for negotiation. It keeps no state of its own. Each input calls a method of
 * the given PriceRange, and as an observer the section draws again when the range changes.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { CheckBox } from '@/components/inputs/CheckBox'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Pair } from '@/kit/form/Pair'
import { OptionRow } from '@/kit/form/rows'
import { Section } from '@/kit/page/Section'
import { currencies } from '../market/filters'
import type { PriceRange } from './PriceRange'

interface PriceRangeSectionProps {
  range: PriceRange
  title: string
  /**
   * Goes to Section alone. It changes neither the fields nor the range.
   */
  required?: boolean
  /** Offers to leave it to negotiation. */
  canNegotiate?: boolean
}

const CURRENCIES = currencies.map((value) => ({ value, label: value }))
const LONGEST = 9
/** A ship costs billions of them. */
const LONGEST_IN_YEN = 11

/** From how much to how much, in which currency. */
export const PriceRangeSection = observer(function PriceRangeSection({
  range,
  title,
  required,
  canNegotiate,
}: PriceRangeSectionProps) {
  // The setters can be passed bare because PriceRange binds its methods with autoBind.
  const ends = [
    { label: translate('SP_eta_from'), value: range.min, onChangeText: range.setMin },
    { label: translate('SP_eta_to'), value: range.max, onChangeText: range.setMax },
  ]
  // Follows the currency in use: choosing JPY raises the limit from 9 to 11 at once, while
  // setCurrency leaves the prices already typed as they are.
  const maxLength = range.currency === 'JPY' ? LONGEST_IN_YEN : LONGEST
  // Tick and prices exclude each other within the range: a press on the tick empties both prices,
  // typing a price clears the tick, and emptying the last price sets it again.
  return (
    <Section
      title={title}
      required={required}
      end={
        canNegotiate && (
          <CheckBox
            kind="tick"
            isMultiple
            checked={range.isNegotiable}
            label={translate('snp_enquriy_negotiation')}
            style={styles.switch}
            onPress={range.turnNegotiation}
          />
        )
      }
    >
      <OptionRow
        label={translate('lang_Currency')}
        options={CURRENCIES}
        value={range.currency}
        onOption={range.setCurrency}
      />
      <Pair>
        {ends.map(({ label, ...input }) => (
          <FieldRow
            key={label}
            layout="above"
            frame="line"
            label={label}
            placeholder="0.00"
            input={{ ...input, decimals: 2, maxLength, accessibilityLabel: `${title}, ${label}` }}
          />
        ))}
      </Pair>
      {range.preview ? <Text style={styles.preview}>({range.preview})</Text> : null}
    </Section>
  )
})

const styles = StyleSheet.create({
  // Easy to press, and no higher than the title.
  switch: { marginVertical: -AppDimens.space_small },
  preview: { ...textSmallGrey, paddingHorizontal: AppDimens.margin, paddingVertical: AppDimens.space_min },
})
