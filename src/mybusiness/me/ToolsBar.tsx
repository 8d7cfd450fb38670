/*
 * Shows a row of tool icons under a title, with a button at its end that leads to the page of all
 * tools. Which tools stand here is decided by `GetToolsCfg`, given the flag for the vessel search
 * from `HomeStore`.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { HomeStore } from '@/home'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { BizbarIcon } from '../BizbarIcon'
import { GetToolsCfg } from '../toolEntries'

/** The tools that are used most, and the way to all of them. */
export const ToolsBar = observer(function ToolsBar({ navigation }: { navigation: ScreenNavigation }) {
  // Each tool is keyed by its route, so two tools in this row must not share one. The target
  // screen gets the translated title as `action`, that is, text in the user's current language and
  // not a stable key.
  return (
    <Section
      title={translate('ME_Harborly_tools_title')}
      end={
        <TextButton
          buttonText={translate('lang_more')}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          hitSlop={12}
          onPress={() => navigation.navigate('HomeToolsScreen')}
        />
      }
    >
      <View style={styles.tools}>
        {GetToolsCfg(HomeStore.showVesselSearchEntrance).map(({ title, icon, router }) => (
          <BizbarIcon
            key={router}
            icon={icon}
            text={translate(title)}
            style={styles.tool}
            iconStyle={styles.icon}
            onPress={() => navigation.navigate(router, { action: translate(title) })}
          />
        ))}
      </View>
    </Section>
  )
})

/**
 * Equal `flex` shares the width evenly, however many tools the configuration gives.
 */
const styles = StyleSheet.create({
  tools: { flexDirection: 'row', paddingHorizontal: AppDimens.space_min, paddingBottom: AppDimens.space_min },
  tool: { flex: 1 },
  icon: { width: MySize(32), height: MySize(32) },
})
