import { observer } from 'mobx-react-lite'
import { Animated, ScrollView, StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { behind } from '@/components/overlay/layers'
import { getBusinesses } from '../businesses'
import { Entry } from './Entries'
import { STRIP_HEIGHT } from './sizes'

interface StripProps {
  opacity: Animated.AnimatedInterpolation<number>
  isShown: boolean
}

/** The same ways in one line, once the page has scrolled over the others. */
export default observer(function EntryStrip({ opacity, isShown }: StripProps) {
  const businesses = getBusinesses()
  return (
    <Animated.View
      style={[styles.strip, { opacity }]}
      pointerEvents={isShown ? 'auto' : 'none'}
      {...behind(!isShown)}
    >
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.stripContent}
      >
        {businesses.map((business) => (
          <View key={business.route} style={styles.stripEntry}>
            <Entry business={business} row={businesses} />
          </View>
        ))}
      </ScrollView>
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: STRIP_HEIGHT,
    backgroundColor: AppColors.darkBlue,
  },
  stripContent: { paddingHorizontal: MySize(5) },
  stripEntry: { minWidth: MySize(82), paddingHorizontal: MySize(5) },
})
