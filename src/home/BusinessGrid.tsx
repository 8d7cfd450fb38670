import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BizbarIcon } from '@/mybusiness'
import { businesses } from './businesses'

/** The way into every line of business. */
export const BusinessGrid = observer(function BusinessGrid({ navigation }: { navigation: ScreenNavigation }) {
  return (
    <View style={styles.grid}>
      {businesses.map(({ title, icon, router }) => (
        <BizbarIcon
          key={router}
          icon={icon}
          text={translate(title)}
          style={styles.entry}
          onPress={() => navigation.navigate(router)}
        />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { width: '25%' },
})
