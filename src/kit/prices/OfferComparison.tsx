import { observer } from 'mobx-react-lite'
import { type ReactElement, type ReactNode, useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { ActionButtons } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

export interface ComparedLine<Offer> {
  title: string
  /** Below the title, such as the quantity. */
  note?: string
  /** The lowest one is marked. */
  amount?(offer: Offer): number | string | null | undefined
  /** For lines that are no amounts. */
  text?(offer: Offer): string
  isTotal?: boolean
}

export interface OfferComparisonProps<Offer> {
  offers: readonly Offer[]
  keyOf(offer: Offer): string
  nameOf(offer: Offer): string
  /** Below the name. */
  under?(offer: Offer): ReactNode
  lines: readonly ComparedLine<Offer>[]
  onOpen(offer: Offer): void
}

/** Offers side by side, line by line. The titles stay where they are while the offers scroll. */
export const OfferComparison = observer(function OfferComparison<Offer>({
  offers,
  keyOf,
  nameOf,
  under,
  lines,
  onOpen,
}: OfferComparisonProps<Offer>) {
  const lowest = lines.map(({ amount }) => {
    const amounts = offers.map((offer) => MyParseFloat(amount?.(offer))).filter((each) => each > 0)
    return new Set(amounts).size > 1 ? Math.min(...amounts) : undefined
  })
  // Two fill the page. Of a third one enough has to show to say that there is more.
  const scale = Math.max(1, useWindowDimensions().fontScale)
  const width = MySize(offers.length > 2 ? 102 : 115) * scale
  const head = [styles.head, { height: (under ? HEAD_WITH_MORE : HEAD) * scale }]
  // Titles take the lines that they need, and the amounts beside them stand as high.
  const [heights, setHeights] = useState<Readonly<Record<number, number>>>({})
  const heightOf = (place: number) => ({ height: heights[place] ?? LINE * scale })
  const shown = ({ amount, text }: ComparedLine<Offer>, offer: Offer) => {
    const value = amount?.(offer)
    return text?.(offer) ?? (MyParseFloat(value) ? formatCurrency(value) : EMPTY_PLACEHOLDER)
  }
  return (
    <View style={styles.table}>
      <View style={styles.titles}>
        <View style={head} />
        {lines.map(({ title, note, isTotal }, place) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: lines never change places
            key={place}
            style={[styles.line, { minHeight: LINE * scale }, isTotal && styles.total]}
            onLayout={({ nativeEvent }) => {
              const { height } = nativeEvent.layout
              setHeights((known) => ({ ...known, [place]: height }))
            }}
          >
            <Text style={isTotal ? styles.totalTitle : textSmallBlack}>{title}</Text>
            {note && <Text style={textSmallGrey}>{note}</Text>}
          </View>
        ))}
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {offers.map((offer) => (
          <View key={keyOf(offer)} style={{ width }}>
            <View style={head}>
              <Text numberOfLines={2} style={styles.name}>
                {nameOf(offer)}
              </Text>
              {under?.(offer)}
            </View>
            {lines.map((line, place) => {
              const isLowest = MyParseFloat(line.amount?.(offer)) === lowest[place]
              const cell = [styles.line, heightOf(place), styles.amount, line.isTotal && styles.total]
              return (
                // biome-ignore lint/suspicious/noArrayIndexKey: lines never change places
                <View key={place} style={cell}>
                  <Text
                    numberOfLines={1}
                    adjustsFontSizeToFit
                    accessibilityLabel={`${line.title}: ${shown(line, offer)}`}
                    style={[styles.value, line.isTotal && styles.totalValue, isLowest && styles.lowest]}
                  >
                    {shown(line, offer)}
                  </Text>
                </View>
              )
            })}
            <View style={styles.button}>
              <ActionButtons small actions={[{ title: translate('view'), onPress: () => onOpen(offer) }]} />
            </View>
          </View>
        ))}
      </ScrollView>
    </View>
  )
}) as <Offer>(props: OfferComparisonProps<Offer>) => ReactElement

/** Of the heads, and of the lines at least. */
const HEAD = MySize(42)
const HEAD_WITH_MORE = MySize(60)
const LINE = Math.round(MySize(44))

const styles = StyleSheet.create({
  table: { flexDirection: 'row' },
  titles: { width: MySize(89) },
  amount: { paddingLeft: AppDimens.space_min },
  head: {
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    gap: AppDimens.space_4,
    paddingLeft: AppDimens.space_min,
    paddingBottom: AppDimens.space_6,
  },
  name: { ...textSmallBlack, textAlign: 'right', fontWeight: AppDimens.weight_600 },
  line: {
    justifyContent: 'center',
    borderTopWidth: AppDimens.line,
    borderTopColor: AppColors.line,
  },
  value: { ...textNormalBlack, textAlign: 'right' },
  lowest: { color: AppColors.green, fontWeight: AppDimens.weight_700 },
  total: { borderTopWidth: 1, borderTopColor: AppColors.border },
  totalTitle: { ...textSmallBlack, fontWeight: AppDimens.weight_700 },
  button: { alignItems: 'flex-end' },
  totalValue: { fontWeight: AppDimens.weight_700 },
})
