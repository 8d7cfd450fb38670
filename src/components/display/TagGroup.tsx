import { runInAction } from 'mobx'
import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

export interface TagRecord {
  name: string
  checked?: boolean
}

export type Tag = TagRecord | string | number

const isRecord = (tag: Tag): tag is TagRecord => typeof tag === 'object'

export interface TagViewProps {
  data: Tag
  /** Of a chip that is not selected, and of one that is. */
  backgroundColors?: readonly [string, string]
  textColors?: readonly [string, string]
  fontSize?: number
  /** A chip by itself only shows something. */
  disabled?: boolean
  itemStyle?: StyleProp<ViewStyle>
  /** Of the place around the chip that can be pressed. */
  style?: StyleProp<ViewStyle>
  onPress?: () => void
}

export function TagView({
  data,
  backgroundColors = [AppColors.background, AppColors.baseColor],
  textColors = [AppColors.textBlack, AppColors.white],
  fontSize = AppDimens.font_size_small,
  disabled = true,
  itemStyle,
  style,
  onPress,
}: TagViewProps) {
  const isSelected = isRecord(data) && Boolean(data.checked)
  const look = isSelected ? 1 : 0
  const chip = (
    <View style={[styles.chip, { backgroundColor: backgroundColors[look] }, itemStyle]}>
      <Text style={[styles.text, { fontSize, color: textColors[look] }]}>
        {isRecord(data) ? data.name : data}
      </Text>
    </View>
  )
  if (disabled) return chip
  return (
    <Touchable
      {...(isRecord(data) && { accessibilityRole: 'checkbox', 'aria-checked': isSelected })}
      hitSlop={6}
      style={style}
      onPress={onPress}
    >
      {chip}
    </Touchable>
  )
}

export interface TagGroupProps<Item extends Tag> extends Omit<TagViewProps, 'data' | 'onPress'> {
  dataValue?: Item[]
  multiselect?: boolean
  onItemPress?(pressed: { index: number; data: Item[] }): void
}

/** Chips to choose from. The choice is kept in the `checked` of the caller's own records. */
export function TagGroup<Item extends Tag>({
  dataValue = [],
  multiselect = true,
  disabled = false,
  onItemPress,
  style,
  ...chip
}: TagGroupProps<Item>) {
  const [, drawAgain] = useState({})
  if (dataValue.length === 0) return null

  const press = (pressed: Item, index: number) => {
    runInAction(() => {
      for (const tag of dataValue) {
        if (!isRecord(tag)) continue
        if (tag === pressed) tag.checked = !tag.checked
        else if (!multiselect) tag.checked = false
      }
    })
    drawAgain({})
    onItemPress?.({ index, data: dataValue })
  }
  return (
    <View style={[styles.group, style]}>
      {dataValue.map((tag, index) => (
        <TagView
          {...chip}
          // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
          key={index}
          data={tag}
          disabled={!onItemPress && disabled}
          onPress={() => press(tag, index)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 5 },
  chip: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_4,
    borderWidth: AppDimens.line,
    borderColor: AppColors.line,
    borderRadius: 16,
  },
  text: { textAlign: 'center' },
})
