import { comparer, reaction } from 'mobx'
import { useRef } from 'react'
import type { ListHandle } from '@/components/lists/List'
import type { Pages } from '@/components/lists/Pages'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onOpen, onReturn, onSignIn, useRefresh } from '../page/useRefresh'

/**
 * Keeps a list up to date that is filtered, searched and sorted: another question is read from its first answer on.
 * Answers the `ref` of its view.
 */
export function useMarketList<Row>(
  pages: Pages<Row>,
  navigation: Pick<ScreenNavigation, 'addListener'>,
  /** All that the rows depend on, here and elsewhere. */
  question: () => unknown,
) {
  const view = useRef<ListHandle>(null)
  const ask = () => {
    view.current?.scrollToOffset({ offset: 0, animated: false })
    void pages.restart()
  }
  useRefresh(ask, onOpen, (run) => reaction(question, () => run(), { equals: comparer.structural }))
  // After a sign-in it is known which are the user's own.
  useRefresh(pages.refresh, onReturn(navigation), onSignIn)
  return view
}
