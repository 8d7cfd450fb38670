/*
 * Draws the vessels a VesselsForSale store has found, as full rows or as tiles in pairs, depending
 * on the shared vesselLayout. Feedback entries stand below each row, or between pairs, and use the
 * place and total that the store wrote into every vessel.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { AppDimens, height, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { FeedbackEntry } from '@/rfq'
import { ListingCard } from './ListingCard'
import { MarketRows } from './MarketRows'
import { type FoundVessel, type VesselsForSale, vesselLayout } from './VesselsForSale'

/**
 * Worked out once, when the module loads. If the height were 800 and MySize(136) gave 136, 5.9
 * would be rounded to 6 rows.
 */
const ROWS_ON_SCREEN = Math.round(height / MySize(136))
/**
 * Counts lines of two: 800 by 260 would make 3 pairs.
 */
const PAIRS_ON_SCREEN = Math.round(height / MySize(260))

/**
 * `screenNum` counts vessels and not lines, hence the doubling: 3 pairs are 6 vessels.
 */
const Feedback = ({ vessel: { place, total }, isPair }: { vessel: FoundVessel; isPair?: boolean }) => (
  <FeedbackEntry
    bizType="shipSales"
    index={place}
    total={total}
    screenNum={isPair ? 2 * PAIRS_ON_SCREEN : ROWS_ON_SCREEN}
    double={isPair}
    style={[styles.feedback, isPair && styles.belowPair]}
  />
)

/**
 * In two columns the leading item is a whole line of vessels, not a single one.
 */
const BetweenPairs = ({ leadingItem: pair = [] }: { leadingItem?: FoundVessel[] }) => {
  // The entry takes the place of the line's last vessel: between places 3 and 4 and the next pair,
  // it is 4. An empty line gives undefined and draws nothing.
  const last = pair.at(-1)
  return last ? <Feedback isPair vessel={last} /> : null
}

interface VesselRowsProps {
  vessels: VesselsForSale
  navigation: ScreenNavigation
  /** The operator may invite to it between the rows. */
  withFeedback: boolean
}

/** What was found, in one column or two. */
export const VesselRows = observer(function VesselRows({
  vessels,
  navigation,
  withFeedback,
}: VesselRowsProps) {
  // Read inside the observer, so a switch of layout redraws the list; the changed key then mounts
  // a new one.
  const { isGrid } = vesselLayout
  // Undefined while nothing narrows the list, which takes both the title and the action from the
  // empty view's button.
  const clear = vessels.isNarrowed ? vessels.clear : undefined
  return (
    <MarketRows
      // The two have places of their own to scroll to.
      key={String(isGrid)}
      pages={vessels.pages}
      navigation={navigation}
      question={() => vessels.question}
      numColumns={isGrid ? 2 : 1}
      ItemSeparatorComponent={isGrid && withFeedback ? BetweenPairs : undefined}
      contentContainerStyle={isGrid ? styles.grid : styles.rows}
      ListEmptyComponent={
        <EmptyView
          icon={images.snp.no_ship}
          title={translate('SP_no_vessel_found')}
          action={clear && translate('lang_Clear')}
          onAction={clear}
        />
      }
      renderItem={(vessel) =>
        isGrid ? (
          <ListingCard isTile listing={vessel} />
        ) : (
          <View>
            <ListingCard listing={vessel} />
            {withFeedback && <Feedback vessel={vessel} />}
          </View>
        )
      }
    />
  )
})

const styles = StyleSheet.create({
  rows: { paddingBottom: AppDimens.space_small },
  grid: { paddingHorizontal: AppDimens.space_6, paddingBottom: AppDimens.space_small },
  feedback: { marginTop: AppDimens.space_small, marginHorizontal: AppDimens.space_small },
  belowPair: { marginHorizontal: AppDimens.space_6 },
})
