import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

/** The row above a chart: what it is about, and its period at the right. */
export const ChartChoices = ({ children }: { children: ReactNode }) => (
  <View style={styles.choices}>{children}</View>
)

const styles = StyleSheet.create({
  choices: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: AppDimens.space,
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
})
