/*
 * Shows the matches of a request under one counted heading, with two buttons that choose all or
 * none. The store is made from the route's params at the first render and feeds the page its
 * choice, its answer and its lines. Until the store says that it has matched, the heading stays
 * empty and the buttons are absent.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ActionBar } from '@/components/buttons/ActionBar'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { CompanyPage } from './CompanyPage'
import { type MatchParams, MatchSelectionStore } from './MatchSelectionStore'

/** "Total (3) Supplier matched"; in some languages "Matched: 3". */
function countLine(count: number, companies: string) {
  const [total, matched] = ['createrfq_common_matched_title', 'createrfq_common_matched_title2'].map(
    translate,
  )
  // An empty second text selects the short form, which leaves out `companies`.
  if (!matched) return `${total}: ${count}`
  const words = isChinese()
    ? [matched, total, `(${count})`, companies]
    : [total, `(${count})`, companies, matched]
  return words.filter(Boolean).join(' ')
}

/** The companies that match a request, of which the user may take some out. */
export default observer(function SupplierSearchingScreen(props: ScreenProps<MatchParams>) {
  const { naviTitle, fixTitle = 'lang_supplier' } = props.route.params
  // The initializer runs once per mounted screen, so params that change later do not reach this
  // store.
  const [store] = useState(() => new MatchSelectionStore(props.route.params))
  const { choice, answer, sources, isMatched, chooseAll } = store
  return (
    <CompanyPage
      {...props}
      title={naviTitle || translate('createrfq_common_matched')}
      choice={choice}
      answer={answer}
      sections={[{ key: isMatched ? countLine(sources.length, translate(fixTitle)) : '', data: sources }]}
      foot={
        isMatched && (
          <ActionBar
            actions={[
              { title: translate('lang_filter_unselectAll'), onPress: () => chooseAll(false) },
              { title: translate('lang_filter_selectAll'), onPress: () => chooseAll(true) },
            ]}
          />
        )
      }
    />
  )
})
