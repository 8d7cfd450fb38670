/*
 * Lays a card with three groups of tools over a backdrop, at the bottom of the screen. A press on
 * the backdrop calls close, and so does a press on a tool before it navigates, as close is handed
 * to ToolGroup as onLeave. Which vessel tools appear depends on a flag of HomeStore that is read
 * while the page renders.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Backdrop } from '@/components/overlay/Backdrop'
import { useSlideUp } from '@/components/overlay/useSlideUp'
import { GetPortTools, GetVesselTools, getNewsAndIndex } from '@/mybusiness'
import { HomeStore } from '../HomeStore'
import { ToolGroup } from './ToolGroup'

/** The card with all tools. It points at the button in the middle of the tab bar, which opens it. */
export default observer(function ToolsTabPage({ close }: { close: () => void }) {
  const { top, bottom } = useSafeAreaInsets()
  const { style: slide, onLayout } = useSlideUp()
  // The room fills the screen on top of the backdrop. Its "box-none" lets presses beside the card
  // fall through to the backdrop, which could not close the page otherwise.
  return (
    <>
      <Backdrop onPress={close} />
      <Animated.View
        style={[
          styles.room,
          { paddingTop: top + AppDimens.space, paddingBottom: bottom + MySize(62) },
          slide,
        ]}
        pointerEvents="box-none"
        onLayout={onLayout}
      >
        <ScrollView style={styles.card} contentContainerStyle={styles.groups} alwaysBounceVertical={false}>
          <ToolGroup
            title="lang_vessel_tools"
            entries={GetVesselTools(HomeStore.showVesselSearchEntrance)}
            onLeave={close}
          />
          <ToolGroup title="lang_port_tools" entries={GetPortTools()} onLeave={close} />
          <ToolGroup title="tools_news_and_index" entries={getNewsAndIndex()} onLeave={close} />
        </ScrollView>
        <View style={styles.pointer} />
      </Animated.View>
    </>
  )
})

/**
 * The pointer is a view without content: its coloured top border between two clear side borders
 * leaves a triangle that points down, 20 wide and 10 high.
 */
const POINTER = 10

const styles = StyleSheet.create({
  room: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: 12 },
  card: { flexGrow: 0, borderRadius: 12, backgroundColor: AppColors.white },
  groups: { gap: 12, paddingVertical: 16, paddingHorizontal: 4 },
  pointer: {
    alignSelf: 'center',
    borderTopWidth: POINTER,
    borderLeftWidth: POINTER,
    borderRightWidth: POINTER,
    borderColor: 'transparent',
    borderTopColor: AppColors.white,
  },
})
