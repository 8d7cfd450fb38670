import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'

export interface ChoiceChip {
  id: string
  name: string
  isChosen: boolean
  /** It cannot be had together with what else is chosen. */
  isDisabled?: boolean
}

interface ChoiceChipsProps {
  title: string
  required?: boolean
  chips: readonly ChoiceChip[]
  onPress(id: string): void
}

/** One of a few, all in sight: a size, a colour. */
export const ChoiceChips = ({ title, required, chips, onPress }: ChoiceChipsProps) => (
  <View style={styles.group}>
    <Text style={styles.title}>
      {required && <Text style={styles.mark}>* </Text>}
      {title}
    </Text>
    <View role="radiogroup" accessibilityLabel={title} style={styles.chips}>
      {chips.map(({ id, name, isChosen, isDisabled }) => (
        <Touchable
          key={id}
          accessibilityRole="radio"
          aria-checked={isChosen}
          disabled={isDisabled}
          hitSlop={4}
          style={[styles.chip, isChosen && styles.chosen]}
          onPress={() => onPress(id)}
        >
          <Text style={[styles.text, isChosen && styles.chosenText, isDisabled && styles.disabledText]}>
            {name}
          </Text>
        </Touchable>
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  group: { gap: AppDimens.space_min, paddingHorizontal: AppDimens.margin, paddingTop: AppDimens.space_small },
  title: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  mark: { color: AppColors.asteriskRed },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.lightGreyHeader,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.lightGreyHeader,
  },
  chosen: { borderColor: AppColors.lightBlue2, backgroundColor: AppColors.lightBlue },
  text: { ...textNormalBlack, color: AppColors.grey6 },
  chosenText: { color: AppColors.baseColor },
  disabledText: { color: AppColors.lightGrey, textDecorationLine: 'line-through' },
})
