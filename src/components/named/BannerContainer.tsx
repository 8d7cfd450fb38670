import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

/** The width of what lies between the side margins. */
export const LayoutWidth = AppDimens.width - 2 * AppDimens.padding

/** A band in the brand colour at the top of the parent, behind the upper part of a banner. */
export const BannerContainer = ({ children }: { children?: ReactNode }) => (
  <>
    <View style={styles.band} />
    {children}
  </>
)

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 80, backgroundColor: AppColors.baseColor },
})
