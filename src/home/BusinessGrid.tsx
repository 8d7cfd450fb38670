import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BizbarIcon } from '@/mybusiness'
import { getBusinesses } from './businesses'

/** The way into every line of business. */
export const BusinessGrid = observer(function BusinessGrid({ navigation }: { navigation: ScreenNavigation }) {
  return (
    <View style={styles.grid}>
      {getBusinesses().map(({ title, icon, route }) => (
        <BizbarIcon
          key={route}
          icon={icon}
          text={translate(title)}
          style={styles.entry}
          onPress={() => navigation.navigate(route)}
        />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { width: '25%' },
})
