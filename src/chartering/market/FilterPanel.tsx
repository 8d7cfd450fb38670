import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { FilterField } from './marketFilter'

interface PartsProps {
  field: FilterField
  /** Its label does not stand beside it. */
  isShort?: boolean
}

const Parts = ({ field: { parts }, isShort }: PartsProps) =>
  parts.map(({ value, placeholder, short, choose }, index) => {
    const empty = isShort && index === 0 ? short : placeholder
    return (
      <Touchable
        key={short}
        accessibilityLabel={`${short}: ${value ?? placeholder}`}
        hitSlop={isShort ? 6 : undefined}
        style={[styles.part, !isShort && styles.tall, !isShort && parts.length === 1 && styles.alone]}
        onPress={() => void choose()}
      >
        <Text
          numberOfLines={1}
          style={[styles.text, isShort && styles.shortText, !value && styles.placeholder]}
        >
          {`${index ? '- ' : ''}${value ?? empty}`}
        </Text>
      </Touchable>
    )
  })

/** What a market list is filtered by, above its rows. */
export const FilterPanel = observer(function FilterPanel({ fields }: { fields: readonly FilterField[] }) {
  return (
    <View style={styles.panel}>
      {fields.map((field) => (
        <View key={field.label} style={styles.row}>
          <Text style={styles.label}>{field.label}</Text>
          <Parts field={field} />
          <Picture source={images.icon.arrow_down_grey} size={16} />
        </View>
      ))}
    </View>
  )
})

/** The same in one line, which stays above the rows while they scroll. */
export const FilterChips = observer(function FilterChips({ fields }: { fields: readonly FilterField[] }) {
  return (
    <View style={styles.chips}>
      {fields.map((field) => (
        <View key={field.label} style={styles.chip}>
          <Parts isShort field={field} />
          <Picture source={images.icon.arrow_down_grey} size={14} />
        </View>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  panel: { paddingHorizontal: AppDimens.margin, backgroundColor: AppColors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: AppDimens.space_min,
    minHeight: 44,
    borderBottomWidth: AppDimens.line,
    borderBottomColor: AppColors.line,
  },
  label: { ...textNormalGrey, color: AppColors.labelColor, flexShrink: 1, marginRight: 'auto' },
  part: { flexShrink: 1, justifyContent: 'center', minHeight: 32 },
  tall: { minHeight: 44 },
  alone: { flexGrow: 1 },
  text: { ...textNormalBlack, textAlign: 'right' },
  shortText: { fontSize: AppDimens.font_size_small, color: AppColors.baseColor },
  placeholder: { color: AppColors.placeholderColor },
  chips: {
    flexDirection: 'row',
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
    flexShrink: 1,
    gap: AppDimens.space_4,
    minHeight: 32,
    paddingHorizontal: AppDimens.space_least,
    borderRadius: 16,
    backgroundColor: AppColors.background,
  },
})
