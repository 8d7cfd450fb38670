import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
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
  if (entries.length === 0) return null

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
            icon={entry.icon}
            text={translate(entry.title)}
            style={styles.entry}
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
})
