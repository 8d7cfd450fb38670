/*
 * Offers words to search for, so that the user need not type them in full. `Proposals` looks at
 * the current text of the search: if there is some, it lists that text and the suggestions for it,
 * otherwise `Earlier` shows the history and the popular searches as tags. Whichever word is
 * pressed, it goes to the same `onSubmit`, and the caller does the searching.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { TagView } from '@/components/display/TagGroup'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { SupplySearch } from './SupplySearch'

interface ProposalsProps {
  search: SupplySearch
  onSubmit(text: string): void
}

/** While the user types: products of such names. Before that, what was searched for earlier, and what others search for. */
export const Proposals = observer(function Proposals({ search, onSubmit }: ProposalsProps) {
  // Trimmed first, so a field with nothing but spaces counts as empty and shows the earlier
  // searches.
  const text = search.text.trim()
  // The typed text comes first, so it can be submitted as it stands even before suggestions
  // arrive. The `Set` drops repeats, which keeps the keys unique: 'rope' with the suggestions
  // 'rope' and 'rope ladder' gives two rows. Without `handled`, the first tap on a row would only
  // close the keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      {text ? (
        <Section>
          {[...new Set([text, ...search.suggestions])].map((name) => (
            <Touchable key={name} style={styles.row} onPress={() => onSubmit(name)}>
              <Picture source={images.icon.search} size={18} />
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            </Touchable>
          ))}
        </Section>
      ) : (
        <Earlier search={search} onSubmit={onSubmit} />
      )}
    </ScrollView>
  )
})

const Earlier = observer(function Earlier({ search, onSubmit }: ProposalsProps) {
  const { history, popular } = search
  // Stands at the end of the history heading only, and disappears with it once no entries are
  // left.
  const clear = (
    <ImageButton
      accessibilityLabel={translate('lang_Clear')}
      icon={images.icon.delete}
      imageStyle={styles.clear}
      onPress={history.clear}
    />
  )
  // `popular.data` may be undefined, and then counts as an empty list, so no heading stands over
  // nothing.
  return (
    <>
      <Words
        onSubmit={onSubmit}
        title={translate('lang_History')}
        end={clear}
        words={history.entries.map((entry) => entry.text)}
      />
      <Words onSubmit={onSubmit} title={translate('SS_popular_searches')} words={popular.data ?? []} />
    </>
  )
})

interface WordsProps extends Pick<ProposalsProps, 'onSubmit'> {
  title: string
  end?: React.ReactNode
  /**
   * Each word is also its React key, so no word may occur twice.
   */
  words: readonly string[]
}

/**
 * Without words this yields `false`, which React draws as nothing: title, `end` and tags are left
 * out together.
 */
const Words = ({ onSubmit, title, end, words }: WordsProps) =>
  words.length > 0 && (
    <Section padded title={title} end={end}>
      <View style={styles.words}>
        {words.map((word) => (
          <TagView key={word} data={word} disabled={false} onPress={() => onSubmit(word)} />
        ))}
      </View>
    </Section>
  )

const styles = StyleSheet.create({
  page: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  name: { ...textNormalBlack, flex: 1 },
  clear: { width: 20, height: 20 },
  words: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
})
