/*
 * Draws a single hit in one of three ways. A kind that brings its own Row is drawn by that;
 * otherwise a hit with a picture becomes a PictureRow, and the rest a column of texts. The kind
 * from foundKinds supplies the optional parts, foundTexts the wording, and Price and Tags are
 * shared between the layouts.
 */
import { observer } from 'mobx-react-lite'
import { Suspense } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { kindOfPrice } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { FlagView } from '@/components/display/CountryFlag'
import { PictureRow } from '@/components/display/PictureRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import { isChinese } from '@/core/language/language'
import type { FoundRow } from '@/kit/found/FoundRow'
import { StatusTag } from '@/kit/record/StatusTag'
import { kindOf } from './foundKinds'
import { afterTitle, hasFlag, linesOf, tagOf, titleOf } from './foundTexts'
import { Highlighted } from './Highlighted'

interface Props {
  row: FoundRow
  keyword: string
  onPress(): void
}

/** One hit. What has a picture shows it. */
export const ResultRow = observer(function ResultRow({ row, keyword, onPress }: Props) {
  // Each of these may be missing from a kind. Row replaces the whole layout and is given the
  // finished tags, but not the keyword, so nothing is highlighted for it here. Row and Below are
  // both drawn within Suspense, so that they can be components that load late; while Row does, a
  // blank box 150 high holds its place.
  const { mark, Below, Row } = kindOf(row)
  if (Row)
    return (
      <Suspense fallback={<View style={styles.waiting} />}>
        <View style={styles.ground}>
          <Row row={row} tag={<Tags row={row} />} onPress={onPress} />
        </View>
      </Suspense>
    )
  // Used in the layout without a picture only, as are the flag, the text after the title and
  // Below.
  const marked = mark?.(row)
  // Built once, as both layouts show the same highlighted title.
  const title = <Highlighted text={titleOf(row)} keyword={keyword} />
  return (
    <Touchable style={styles.row} onPress={onPress}>
      {row.imageUrl ? (
        <PictureRow picture={row.imageUrl} title={title} lines={linesOf(row)}>
          <Price row={row} />
          <Tags row={row} />
        </PictureRow>
      ) : (
        <View style={styles.texts}>
          <View style={styles.head}>
            {hasFlag(row) && row.countryCode && <FlagView code={row.countryCode} style={styles.flag} />}
            <Text style={styles.title} numberOfLines={2}>
              {title}
              {afterTitle(row)}
            </Text>
            {marked && <Text style={[styles.mark, { backgroundColor: marked.color }]}>{marked.text}</Text>}
          </View>
          {linesOf(row).map((line) => (
            <Text key={line} style={textSmallGrey}>
              {line}
            </Text>
          ))}
          <Price row={row} />
          {Below && (
            <Suspense>
              <Below row={row} />
            </Suspense>
          )}
          <Tags row={row} />
        </View>
      )}
    </Touchable>
  )
})

/** Companies and news have none. */
const Price = observer(function Price({ row }: { row: FoundRow }) {
  // A ready-made priceDisplay wins over the separate fields. Otherwise kindOfPrice decides whether
  // there is a price to show, and without one nothing is drawn, so callers can place Price in each
  // layout without a check.
  const { currency, price, priceType, priceDisplay, uom } = row
  if (priceDisplay) return <Text style={styles.price}>{priceDisplay}</Text>
  return kindOfPrice(row) ? <MSProductPriceComponent {...{ currency, price, priceType, uom }} /> : null
})

const Tags = observer(function Tags({ row }: { row: FoundRow }) {
  // The labels come in two lists, one per language, and either may be absent. The module's tag is
  // shown regardless, with an empty list simply adding nothing after it.
  const labels = (isChinese() ? row.snpLabelZh : row.snpLabel) ?? []
  return (
    <View style={styles.tags}>
      <StatusTag text={tagOf(row)} />
      {labels.map(({ display, textColor, backColor }) => (
        <Text key={display} style={[styles.label, { color: textColor, backgroundColor: backColor }]}>
          {display}
        </Text>
      ))}
    </View>
  )
})

/**
 * Shared by the labels and the mark. Without 'as const', overflow would have the type string,
 * which the style types do not accept.
 */
const tag = {
  overflow: 'hidden',
  paddingHorizontal: AppDimens.space_min,
  paddingVertical: AppDimens.space_2,
  borderRadius: AppDimens.space_least,
  fontSize: AppDimens.font_size_small,
} as const

const styles = StyleSheet.create({
  ground: { backgroundColor: AppColors.white },
  waiting: { height: 150, backgroundColor: AppColors.white },
  row: { padding: AppDimens.space_small, backgroundColor: AppColors.white },
  texts: { gap: AppDimens.space_6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  flag: { width: 24, height: 18 },
  title: { ...textNormalBlack, flex: 1, lineHeight: 20, fontWeight: AppDimens.weight_600 },
  price: { fontSize: AppDimens.font_size_normal, fontWeight: AppDimens.weight_600, color: AppColors.red },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_6 },
  label: tag,
  mark: { ...tag, color: AppColors.white },
})
