/*
 * Draws the bar of tabs for the calculator. It keeps no state: the selected index comes in, a
 * press goes out through onSelect, and the bar changes once its owner passes another index.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

/**
 * Translation key and icon. The place in this list is the index given to onSelect, so it must
 * match the pages of the navigator: voyage 0, bunker 1, freight 2, report 3.
 */
const TABS = [
  ['lang_TceNavigator_Voyage_label', images.icon.voyage],
  ['TceNavigator_Bunker_label', images.icon.bunker],
  ['lang_Freight', images.icon.cost],
  ['lang_TceNavigator_Report_label', images.icon.report],
] as const

interface Props {
  selected: number
  onSelect(index: number): void
}

export const TceTabs = observer(function TceTabs({ selected, onSelect }: Props) {
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {TABS.map(([title, icon], index) => {
        const color = index === selected ? AppColors.baseColor : AppColors.textColor
        return (
          <Touchable
            key={title}
            accessibilityRole="tab"
            aria-selected={index === selected}
            onPress={() => onSelect(index)}
            style={[styles.tab, index === selected && styles.selected]}
          >
            <Picture source={icon} size={22} tintColor={color} />
            <Text numberOfLines={1} maxFontSizeMultiplier={1.4} style={[styles.title, { color }]}>
              {translate(title)}
            </Text>
          </Touchable>
        )
      })}
    </View>
  )
})

/**
 * Every tab has the bottom border, transparent until it is selected. Only its colour changes, so
 * icons and titles don't shift.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: AppColors.white },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_2,
    minHeight: 56,
    borderBottomWidth: 2,
    borderBottomColor: AppColors.transparent,
  },
  selected: { borderBottomColor: AppColors.baseColor },
  title: { fontSize: AppDimens.font_size_11 },
})
