import { observer } from 'mobx-react-lite'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { translate } from '@/i18n/translate'
import { GetPortTools, GetVesselTools, getNewsAndIndex } from '@/mybusiness'
import { HomeStore } from '../HomeStore'
import { ToolGroup } from './ToolGroup'

interface Props {
  visible: boolean
  onClose: () => void
}

/** The card with all tools that the button in the middle of the tab bar opens. */
export const ToolsTabPage = observer(function ToolsTabPage({ visible, onClose }: Props) {
  if (!visible) return null
  return (
    <View style={styles.backdrop}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={translate('Close')}
        style={StyleSheet.absoluteFill}
        onPress={onClose}
      />
      <ScrollView style={styles.card} contentContainerStyle={styles.groups} accessibilityViewIsModal>
        <ToolGroup
          title="lang_vessel_tools"
          entries={GetVesselTools(HomeStore.showVesselSearchEntrance)}
          onLeave={onClose}
        />
        <ToolGroup title="lang_port_tools" entries={GetPortTools()} onLeave={onClose} />
        <ToolGroup title="tools_news_and_index" entries={getNewsAndIndex()} onLeave={onClose} />
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    backgroundColor: AppColors.modalBackdrop,
  },
  card: {
    flexGrow: 0,
    margin: 12,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  groups: { gap: 12, paddingVertical: 16, paddingHorizontal: 4 },
})
