import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { MyFormatting } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import type { CTMFormStore } from './CTMFormStore'

/** How much cash there can be, each amount with what its delivery costs. */
export const AmountTiles = observer(function AmountTiles({ order }: { order: CTMFormStore }) {
  const { amounts, selected, selectAmount } = order
  return (
    <View role="radiogroup" accessibilityLabel={translate('MS_CTM_Amount')} style={styles.tiles}>
      {amounts.data?.map((choice) => {
        const { cashAmount, flatFee, currency } = choice
        const isChosen = choice === selected
        const written = (amount: number) => `${currency} ${MyFormatting(amount, 2)}`
        return (
          <Touchable
            key={`${currency} ${cashAmount}`}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={[styles.tile, isChosen && styles.chosen]}
            onPress={() => selectAmount(choice)}
          >
            <Text style={[cardTitle, isChosen && styles.chosenText]}>{written(cashAmount)}</Text>
            {flatFee !== undefined && (
              <Text style={[textSmallGrey, isChosen && styles.chosenText]}>
                {`${translate('MS_flat_Fee_USD')} ${written(flatFee)}`}
              </Text>
            )}
          </Touchable>
        )
      })}
    </View>
  )
})

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    gap: AppDimens.space_4,
    minHeight: 60,
    padding: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  chosen: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  chosenText: { color: AppColors.baseColor },
})
