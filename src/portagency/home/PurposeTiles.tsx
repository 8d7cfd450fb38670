import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { useLargeText } from '@/components/look/useLargeText'
import { translate } from '@/i18n/translate'
import { purposes } from '../purposes'
import type { Purpose } from '../records'

interface PurposeTilesProps {
  chosen: readonly Purpose[]
  onPress(purpose: Purpose): void
}

/** What a vessel calls for: one or several. */
export const PurposeTiles = observer(function PurposeTiles({ chosen, onPress }: PurposeTilesProps) {
  const isBelow = useLargeText()
  return (
    <View style={[styles.tiles, isBelow && styles.below]}>
      {purposes.map(({ value, title, icon }) => {
        const isChosen = chosen.includes(value)
        return (
          <Touchable
            key={value}
            accessibilityRole="checkbox"
            aria-checked={isChosen}
            style={[styles.tile, isBelow && styles.whole, isChosen && styles.chosen]}
            onPress={() => onPress(value)}
          >
            <Picture
              source={isChosen ? images.icon.round_checked : images.icon.round_unchecked}
              size={16}
              style={styles.tick}
            />
            <Picture source={icon} size={32} />
            <Text style={[styles.title, isChosen && styles.chosenTitle]}>{translate(title)}</Text>
          </Touchable>
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: AppDimens.space_min },
  below: { flexDirection: 'column' },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: AppDimens.space_min,
    paddingTop: AppDimens.margin,
    paddingBottom: AppDimens.space_small,
    paddingHorizontal: AppDimens.space_4,
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_min,
  },
  whole: { flex: 0 },
  chosen: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  tick: { position: 'absolute', top: AppDimens.space_min, right: AppDimens.space_min },
  title: { ...textSmallGrey, color: AppColors.textBlack, textAlign: 'center' },
  chosenTitle: { color: AppColors.baseColor, fontWeight: AppDimens.weight_600 },
})
