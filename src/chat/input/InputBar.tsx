import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'

/** The field that is written in, between its buttons. They keep to its last line. */
export const InputBar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingHorizontal: 4,
    paddingVertical: 6,
    backgroundColor: AppColors.white,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
  },
})
