/*
 * Draws a heading over a wrapping grid of icons, one for each tool, and opens the tool that is
 * pressed. A press runs onLeave first, then navigates to the entry's route with its translated
 * title as the `action` parameter. The routes also go through codeOf to useFetchAhead on each
 * render. With no entries the group draws nothing, not even its heading.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { codeOf } from '@/core/navigation/defineRoutes'
import { useFetchAhead } from '@/core/navigation/fetchAhead'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BizbarIcon, type ToolEntry } from '@/mybusiness'

interface Props {
  /** Translation key. */
  title: string
  entries: ToolEntry[]
  /** Runs before a tool opens. */
  onLeave?: () => void
}

/** A titled group of tools, four to a row. */
export const ToolGroup = observer(function ToolGroup({ title, entries, onLeave }: Props) {
  // Has to stay above the early return: React needs the same hooks in the same order on each
  // render, also when entries turns from empty to filled.
  useFetchAhead(() => codeOf(entries.map(({ router }) => router)))
  if (entries.length === 0) return null

  // The entry's title is renamed so that it does not hide the title of the group.
  const open = ({ router, title: action }: ToolEntry) => {
    onLeave?.()
    NavigationService.navigate(router, { action: translate(action) })
  }
  return (
    <View>
      <Text accessibilityRole="header" style={styles.title}>
        {translate(title)}
      </Text>
      <View style={styles.entries}>
        {entries.map((entry) => (
          <BizbarIcon
            key={entry.router}
            icon={entry.iconBlack}
            text={translate(entry.title)}
            style={styles.entry}
            pictureStyle={styles.picture}
            textStyle={styles.text}
            onPress={() => open(entry)}
          />
        ))}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  title: {
    fontSize: AppDimens.font_item_title,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
    paddingHorizontal: 12,
    paddingBottom: 4,
  },
  entries: { flexDirection: 'row', flexWrap: 'wrap' },
  entry: { width: '25%' },
  picture: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MySize(44),
    height: MySize(44),
    borderRadius: 8,
    backgroundColor: AppColors.background,
  },
  text: {
    fontSize: AppDimens.font_size_11,
    lineHeight: AppDimens.font_size_11 * 1.4,
    color: AppColors.textLabel,
  },
})
