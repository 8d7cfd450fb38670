/*
 * Draws the store's suggestions as scrolling one-line rows, with the typed text passed on for
 * highlighting. Entries of type history get the history icon, others the search icon. Pressing a
 * row hands its own text, not the typed one, to the store's searchData. Type and text together
 * make the key, so a word may stand once under each type, but not twice under one.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Highlighted } from './Highlighted'
import type { HomeSearchStore } from './HomeSearchStore'

/** Words that the typed text may become. */
export const SuggestionList = observer(function SuggestionList({ store }: { store: HomeSearchStore }) {
  const { suggestData, searchText, searchData } = store
  // With "handled", a tap reaches its row while the keyboard is up, instead of only closing the
  // keyboard.
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      {suggestData.map(({ type, data }) => (
        <Touchable key={`${type} ${data}`} style={styles.row} onPress={() => searchData(data)}>
          <Picture source={type === 'history' ? images.icon.history_icon : images.icon.search} size={18} />
          <Text style={styles.text} numberOfLines={1}>
            <Highlighted text={data} keyword={searchText} />
          </Text>
        </Touchable>
      ))}
    </ScrollView>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  text: { ...textNormalBlack, flex: 1 },
})
