import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { HomeStore } from '@/home'
import { ToolGroup } from '@/home/tools/ToolGroup'
import { translate } from '@/i18n/translate'
import { GetPortTools, GetVesselTools, getNewsAndIndex } from '@/mybusiness'

/** All tools on a screen of their own. */
export default observer(function ToolsScreen({ navigation }: ScreenProps) {
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('lang_tools')} navigation={navigation} />
      <ScrollView contentContainerStyle={styles.groups}>
        <ToolGroup title="HM_vessel_tools" entries={GetVesselTools(HomeStore.showVesselSearchEntrance)} />
        <ToolGroup title="HM_port_tools" entries={GetPortTools()} />
        <ToolGroup title="HM_tools_news_and_index" entries={getNewsAndIndex()} />
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.white },
  groups: { gap: 17, paddingVertical: 16 },
})
