/*
 * Turns the store's tabs into a tab bar and one FoundList per tab, both driven by the same
 * selected index.
 */
import { observer } from 'mobx-react-lite'
import { Tabs } from '@/components/display/Tabs'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { FoundList } from './FoundList'
import { tagOf } from './foundTexts'
import { ALL, type HomeSearchStore } from './HomeSearchStore'

const titleOf = (module: string) => (module === ALL ? translate('lang_All') : tagOf({ module }))

/** What a keyword has found, a tab for each module with hits. */
export const HomeSearchResultView = observer(function HomeSearchResultView({
  store,
}: {
  store: HomeSearchStore
}) {
  // The keyword is the key of KeptPages, so a new keyword drops the pages kept for the old one. An
  // index beyond the tabs falls back to ALL.
  const { tabs, tabSelectedIndex, selectTab } = store
  return (
    <>
      <Tabs look="stacked" labels={tabs.map(titleOf)} selected={tabSelectedIndex} onSelect={selectTab} />
      <KeptPages
        key={store.searchText}
        count={tabs.length}
        selected={tabSelectedIndex}
        render={(index) => <FoundList store={store} module={tabs[index] ?? ALL} />}
      />
    </>
  )
})
