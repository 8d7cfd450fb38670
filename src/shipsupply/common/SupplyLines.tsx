/*
 * Lists supplies in two forms that share one record type. SupplyLines writes out what is known of
 * each line as rows of label and text, while SupplyThumbLines gives a shorter row with a picture
 * that may be pressed. Both leave out what a line lacks, so the same record serves before and
 * after a quotation.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { money, product } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'

/** A product that was asked for, offered or ordered. */
export interface ListedSupply {
  /**
   * The React key of its line in both lists, so it must be unique among them.
   */
  id: string
  productId?: string
  storeId?: string
  /** What was chosen of it. */
  priceId?: string
  impa?: string
  name: string
  quantity: number
  uom?: string
  /** Of one piece. Left out as long as nobody has quoted it. */
  price?: number
  /** Per cent. */
  discount?: number
  /**
   * The chosen options, joined into one text by choiceOf.
   */
  specification?: { itemName: string }[]
  productUrl?: string
  /** Of the supplier, to what he offers. */
  sellerRemark?: string
}

/**
 * Generic, so that onPress gets back the caller's own type of line with whatever else it carries.
 */
interface SupplyLinesProps<Line extends ListedSupply> {
  lines: readonly Line[]
  currency?: string
  /** Opens the product. Lines that it answers nothing for cannot be pressed. */
  onPress?: (line: Line) => (() => void) | undefined
}

/**
 * Red and XL become Red / XL. A missing or empty list gives an empty text, which both lists take
 * as no choice.
 */
const choiceOf = ({ specification = [] }: ListedSupply) =>
  specification.map(({ itemName }) => itemName).join(' / ')

/** Products in words, with all that is known of each. */
export const SupplyLines = observer(function SupplyLines({
  lines,
  currency,
  first,
}: Omit<SupplyLinesProps<ListedSupply>, 'onPress'> & {
  /** Numbers them, from this on. */
  first?: number
}) {
  // Numbers run on from first: with 4, the third line (index 2) is 6. Without first, the name
  // stands alone.
  return lines.map((line, index) => {
    // Quantity, price and discount of 0 leave their rows out just as missing ones do; without a
    // price there is no total either.
    const { id, impa, name, quantity, uom, price, discount, sellerRemark } = line
    const choice = choiceOf(line)
    return (
      <View key={id} style={index > 0 && styles.next}>
        <Text style={styles.name}>{first ? `${first + index}. ${name}` : name}</Text>
        <InfoRows
          hiddenColon
          rows={[
            impa && { leftText: translate('SS_impa_code'), rightText: impa },
            choice && { leftText: translate('SS_rfq_detail_specification'), rightText: choice },
            quantity && {
              leftText: translate('SS_rfq_detail_quantity'),
              rightText: [quantity, uom].filter(Boolean).join(' '),
            },
            price && { leftText: translate('SS_rfq_detail_unit_piece'), rightText: money(price, currency) },
            discount && { leftText: translate('SS_discount'), rightText: `${discount}%` },
            price && {
              leftText: translate('SS_Total'),
              rightText: money(product(price, quantity), currency),
              rightTextStyle: styles.total,
            },
            sellerRemark && {
              leftText: translate('quotation_supplier_remarks'),
              rightText: sellerRemark,
            },
          ]}
        />
      </View>
    )
  })
})

/** Products with their pictures. */
export const SupplyThumbLines = observer(function SupplyThumbLines<Line extends ListedSupply>({
  lines,
  currency,
  onPress,
}: SupplyLinesProps<Line>) {
  return lines.map((line) => {
    const { id, name, productUrl, price, uom, quantity } = line
    const choice = choiceOf(line)
    // With a price and a unit the text is the money, a slash and the unit; without a price the
    // unit stands alone, or nothing. onPress is called here while drawing, for each line, and only
    // the function it returns runs on a press, so it must not open anything itself.
    return (
      <CartLineRow
        key={id}
        name={name}
        picture={productUrl}
        price={price ? `${money(price, currency)}${uom ? ` / ${uom}` : ''}` : (uom ?? '')}
        quantity={quantity}
        onPress={onPress?.(line)}
      >
        {choice ? (
          <Text numberOfLines={1} style={textSmallGrey}>
            {choice}
          </Text>
        ) : null}
      </CartLineRow>
    )
  })
})

/**
 * The line and space of next come from the second product on, so that they stand between products
 * and not above the first.
 */
const styles = StyleSheet.create({
  next: {
    marginTop: AppDimens.space_small,
    paddingTop: AppDimens.space_small,
    borderTopWidth: AppDimens.line,
    borderTopColor: AppColors.line,
  },
  name: { ...textNormalBlack, marginBottom: AppDimens.space_4, fontWeight: AppDimens.weight_600 },
  total: { fontWeight: AppDimens.weight_700 },
})
