import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import type { LineField, SectionField, WordsField } from '../FieldConfig'
import { type FieldProps, nameOf, say, type Widget } from '../Widget'

/** They hold no value. */
const still = { create: () => undefined, load: () => undefined }

/** Heads the fields that follow. */
export const SectionItem: Widget<SectionField> = {
  ...still,
  View: observer(function SectionItem({ field }: FieldProps<SectionField>) {
    const name = nameOf(field)
    return (
      // Without a name it only sets the fields apart.
      <Text
        accessibilityRole={name ? 'header' : undefined}
        style={[styles.section, field.isSection && styles.largeSection]}
      >
        {field.must && <Text style={styles.mark}>* </Text>}
        {name}
      </Text>
    )
  }),
}

export const LineView: Widget<LineField> = { ...still, View: () => <View style={styles.line} /> }

export const TextView: Widget<WordsField> = {
  ...still,
  View: observer(function TextView({ field }: FieldProps<WordsField>) {
    return (
      <View style={styles.texts}>
        <Text style={styles.title1}>{say(field.title1)}</Text>
        <Text style={styles.title2}>{say(field.title2)}</Text>
        <Text style={styles.title3}>{say(field.title3)}</Text>
      </View>
    )
  }),
}

const styles = StyleSheet.create({
  section: {
    paddingHorizontal: AppDimens.margin,
    paddingTop: AppDimens.space_large,
    paddingBottom: AppDimens.space_min,
    ...cardTitle,
  },
  largeSection: { fontSize: AppDimens.font_size_big, color: AppColors.textColor },
  mark: { color: AppColors.asteriskRed },
  line: { height: AppDimens.line, marginHorizontal: AppDimens.padding, backgroundColor: AppColors.line },
  texts: { gap: AppDimens.space_min, padding: AppDimens.margin },
  title1: { fontSize: AppDimens.font_size_normal, color: AppColors.textColor },
  title2: { fontSize: AppDimens.font_size_middle, color: AppColors.textColor },
  title3: { fontSize: AppDimens.font_size_small, color: AppColors.textColor },
})
