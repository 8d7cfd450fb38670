/*
 * Draws the sheet in which a product list is narrowed, with one block of options for each section
 * the filter currently shows. The sheet keeps no choices of its own: a press goes to
 * `filter.toggle`, what is ticked is read back through `filter.chosenIn`, and the two foot buttons
 * call `filter.reset` and `filter.apply`. Only the folding of a section is local state.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TextButton } from '@/components/buttons/TextButton'
import { TagView } from '@/components/display/TagGroup'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { FilterSheet } from '@/kit/lists/FilterSheet'
import { Section } from '@/kit/page/Section'
import type { FilterSection, ProductFilter } from './ProductFilter'

/** Of a section, before it is unfolded. */
const FEW = 8

/** What a list of products can be narrowed by: all of it, or the one thing that was pressed. */
export const ProductFilterSheet = observer(function ProductFilterSheet({
  filter,
}: {
  filter: ProductFilter
}) {
  // With exactly one section shown, `isWhole` is true: that section starts unfolded and has no
  // button to fold it. With two or more, each starts folded.
  const { shownSections } = filter
  return (
    <FilterSheet
      visible={filter.isOpen}
      onClose={filter.close}
      foot={
        <ActionBar
          actions={[
            { title: translate('lang_reset'), onPress: filter.reset },
            { title: translate('lang_OK'), onPress: filter.apply },
          ]}
        />
      }
    >
      {shownSections.map((section) => (
        <Options key={section.id} section={section} filter={filter} isWhole={shownSections.length === 1} />
      ))}
      <Text style={styles.note}>{translate('SS_filter_max')}</Text>
    </FilterSheet>
  )
})

const Options = observer(function Options({
  section,
  filter,
  isWhole,
}: {
  section: FilterSection
  filter: ProductFilter
  isWhole: boolean
}) {
  // `isWhole` counts only for the first render of a section; after that the button below sets this
  // state.
  const [isUnfolded, setUnfolded] = useState(isWhole)
  const { title, options } = section
  const chosen = filter.chosenIn(section)
  // Options already chosen stay in sight while folded, so that they can be seen and unticked. With
  // 12 options and the one at index 10 chosen, indexes 0 to 7 and 10 are shown, nine tags in all.
  // `includes` compares by identity, so `chosenIn` has to return the very objects that stand in
  // `section.options`.
  const shown = isUnfolded
    ? options
    : options.filter((option, index) => index < FEW || chosen.includes(option))
  // With `FEW` options or fewer the folded view already holds them all, so no button is drawn.
  return (
    <Section padded title={title}>
      <View style={styles.options}>
        {shown.map((option) => (
          <TagView
            key={option.id}
            disabled={false}
            data={{ name: option.name, checked: chosen.includes(option) }}
            onPress={() => filter.toggle(section, option)}
          />
        ))}
      </View>
      {!isWhole && options.length > FEW && (
        <TextButton
          buttonText={translate(isUnfolded ? 'SS_show_less' : 'SS_Show_More')}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          style={styles.more}
          onPress={() => setUnfolded(!isUnfolded)}
        />
      )}
    </Section>
  )
})

const styles = StyleSheet.create({
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  more: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  note: { ...textSmallGrey, paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.margin },
})
