import type { ReactNode } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'

interface PackageRowProps {
  title: string
  isChosen: boolean
  onPress(): void
  /** At the right: what it costs. */
  children: ReactNode
}

const LEAST = 60
/** Of a text at the right. */
export const LINE = 18

/** With two lines at the right. */
export function usePackageHeight() {
  const texts = 2 * LINE * useWindowDimensions().fontScale + AppDimens.space_2
  return Math.max(LEAST, texts + 2 * (AppDimens.space_small + 1))
}

/** A crew to choose. */
export const PackageRow = ({ title, isChosen, onPress, children }: PackageRowProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.row, isChosen && styles.chosen]}
  >
    <Text style={[styles.title, isChosen && styles.chosenTitle]}>{title}</Text>
    <View style={styles.end}>{children}</View>
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: LEAST,
    padding: AppDimens.space_small,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  chosen: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  title: { ...textNormalBlack, flex: 1 },
  chosenTitle: { color: AppColors.baseColor, fontWeight: AppDimens.weight_700 },
  end: { flexShrink: 1, maxWidth: '60%', alignItems: 'flex-end', gap: AppDimens.space_2 },
})
