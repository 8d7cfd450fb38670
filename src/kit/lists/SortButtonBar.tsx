import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import type { SortOrder } from './SortOrder'

/** What a list is sorted by, and in which direction: another press turns it round. */
export const SortButtonBar = observer(function SortButtonBar({
  order,
  children,
}: {
  order: SortOrder
  /** Other buttons, behind these. */
  children?: ReactNode
}) {
  return (
    <View style={styles.bar}>
      {order.items.map((item) => {
        const { sortText, sortKey, sortType } = item
        const tint = (direction: number) =>
          sortType === direction ? AppColors.baseColor : AppColors.lightGrey
        const direction = { 0: '↑', 1: '↓', [-1]: '' }[sortType]
        return (
          <Touchable
            key={sortKey}
            accessibilityLabel={`${translate(sortText)} ${direction}`.trim()}
            aria-pressed={sortType !== -1}
            style={styles.button}
            onPress={() => order.press(item)}
          >
            <Text numberOfLines={2} style={[styles.text, sortType !== -1 && styles.chosen]}>
              {translate(sortText)}
            </Text>
            <View>
              <Picture source={images.icon.arrow_up} style={[styles.arrow, { tintColor: tint(0) }]} />
              <Picture source={images.icon.arrow_down} style={[styles.arrow, { tintColor: tint(1) }]} />
            </View>
          </Touchable>
        )
      })}
      {children}
    </View>
  )
})

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    borderTopWidth: AppDimens.line,
    borderBottomWidth: AppDimens.line,
    borderColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_6,
    minHeight: 44,
    paddingHorizontal: AppDimens.space_min,
  },
  text: {
    flexShrink: 1,
    textAlign: 'center',
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textLabel,
  },
  chosen: { color: AppColors.baseColor },
  arrow: { width: 16, height: 16, marginVertical: -4 },
})
