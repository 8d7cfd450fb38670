/*
 * Offers words to pick while the search field is empty: the user's history and the popular
 * keywords, each in a block that is left out when it has no entries. A word from the history is
 * sent off at once through searchData, which also swaps this view for the results. A popular
 * keyword does not search at all but opens the address that comes with it.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { TagView } from '@/components/display/TagGroup'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { URLRouter } from '@/core/navigation/URLRouter'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { PopularKeyword } from '../HomeApi'
import type { HomeSearchStore } from './HomeSearchStore'

/**
 * Chinese needs both the language and a Chinese name; with an empty keywordZh the English name is
 * shown even to Chinese users.
 */
const nameOf = ({ keywordEn, keywordZh }: PopularKeyword) => (isChinese() && keywordZh) || keywordEn

/**
 * An appUrl takes precedence and goes through URLRouter. Only without one is the webUrl opened in
 * the webDetails screen, titled with the keyword's name.
 */
function open(keyword: PopularKeyword) {
  const { appUrl, webUrl: url } = keyword
  if (appUrl) URLRouter.routeWithURL(appUrl)
  else NavigationService.navigate('webDetails', { title: nameOf(keyword), url })
}

/** Before anything is typed: earlier searches, and what others look for. */
export const SearchStart = observer(function SearchStart({ store }: { store: HomeSearchStore }) {
  // Reading the entries and hotDatas in the render makes the blocks appear once open has loaded
  // them. searchData works apart from its store because the store binds its methods.
  const { history, hotDatas, searchData } = store
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
      {history.entries.length > 0 && (
        <Block
          title={translate('lang_History')}
          end={
            <ImageButton
              accessibilityLabel={translate('CW_filter_clear')}
              icon={images.icon.delete}
              imageStyle={styles.clear}
              onPress={history.clear}
            />
          }
        >
          {history.entries.map(({ text }) => (
            <TagView key={text} data={text} disabled={false} onPress={() => searchData(text)} />
          ))}
        </Block>
      )}
      {hotDatas.length > 0 && (
        <Block title={translate('supply_popular_searches')}>
          {hotDatas.map((keyword) => (
            <Touchable key={keyword.keywordEn} style={styles.popular} onPress={() => open(keyword)}>
              <Text style={textNormalBlack} numberOfLines={1}>
                {nameOf(keyword)}
              </Text>
            </Touchable>
          ))}
        </Block>
      )}
    </ScrollView>
  )
})

/**
 * Wraps its words over as many rows as they need. The end slot is optional; the history uses it
 * for its clear button.
 */
const Block = ({ title, end, children }: { title: string; end?: ReactNode; children: ReactNode }) => (
  <Section title={title} end={end} padded>
    <View style={styles.words}>{children}</View>
  </Section>
)

/**
 * At 47% each, two popular keywords fill 94% of a row and leave the remaining 6% for the gap
 * between them.
 */
const styles = StyleSheet.create({
  page: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  clear: { width: 20, height: 20 },
  words: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: AppDimens.space_least,
    columnGap: AppDimens.space_least,
  },
  popular: { width: '47%', minHeight: 40, justifyContent: 'center' },
})
