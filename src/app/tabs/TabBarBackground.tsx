import { StyleSheet } from 'react-native'
import { MySize, width } from '@/components/look/AppDimens'
import { Picture } from '@/components/look/Picture'

/** The bar under the tabs, with a hump in the middle for the tools button. */
export const TabBarBackground = () => (
  <Picture source={require('@/resource/images/backgrounds/tab_bar.svg')} style={styles.bar} />
)

const styles = StyleSheet.create({
  bar: { ...StyleSheet.absoluteFill, width, height: MySize(60) },
})
