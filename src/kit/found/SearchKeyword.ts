import { observable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'

/** What the home lists are searched for. Whoever opens one can set it before; the list empties it when it closes. */
export const SearchKeyword = observable.box('')

forgetAtSignOut(() => SearchKeyword.set(''))
