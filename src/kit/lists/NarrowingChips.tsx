import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'

export interface NarrowingChip {
  id: string
  title: string
  /** What is chosen of it; it then stands in place of the title. */
  value?: string
  onPress(): void
}

interface NarrowingChipsProps {
  chips: readonly NarrowingChip[]
  /** Before them. */
  children?: ReactNode
}

/** Above a list: what it can be narrowed by, and what was chosen of that. A press opens the choice. */
export const NarrowingChips = ({ chips, children }: NarrowingChipsProps) => (
  <ScrollView
    horizontal
    keyboardShouldPersistTaps="handled"
    showsHorizontalScrollIndicator={false}
    style={styles.line}
    contentContainerStyle={styles.chips}
  >
    {children}
    {chips.map(({ id, title, value, onPress }) => (
      <Touchable
        key={id}
        accessibilityLabel={value ? `${title}: ${value}` : title}
        style={[styles.chip, Boolean(value) && styles.chosen]}
        onPress={onPress}
      >
        <Text numberOfLines={1} style={[styles.text, Boolean(value) && styles.chosenText]}>
          {value || title}
        </Text>
        <Picture
          source={images.icon.arrow_down}
          size={14}
          tintColor={value ? AppColors.baseColor : AppColors.textLabel}
        />
      </Touchable>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({
  line: { flexGrow: 0, backgroundColor: AppColors.white },
  chips: {
    // Room for the first line of chips before they are there: the list below does not move.
    minHeight: 40,
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
    paddingBottom: AppDimens.space_min,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_2,
    height: 32,
    paddingHorizontal: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.background,
    borderRadius: 16,
    backgroundColor: AppColors.background,
  },
  chosen: {
    maxWidth: AppDimens.MySize(160),
    borderColor: AppColors.lineBlue1,
    backgroundColor: AppColors.lightBlue,
  },
  text: { ...textSmallBlack, flexShrink: 1 },
  chosenText: { color: AppColors.baseColor },
})
