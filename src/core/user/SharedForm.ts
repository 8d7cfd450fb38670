import { NavigationRouteContext } from '@react-navigation/native'
import { action, autorun, makeObservable, observable, reaction } from 'mobx'
import { use, useEffect } from 'react'
import { currentUser } from './currentUser'
import { inPause } from './inPause'
import { forgetAtSignOut } from './userData'
import { useTakenBack } from './useWritten'
import { type Lasting, WrittenForm, writtenAt } from './writtenForms'

/** A form that several screens write. It waits for the next visit by itself, until it was sent. */
export class SharedForm<Store extends Lasting> {
  form: WrittenForm

  constructor(
    private readonly place: string,
    private readonly make: () => Store,
  ) {
    this.form = this.begin()
    makeObservable<this, 'goOn'>(this, { form: observable.ref, startAnew: action, goOn: action })
    autorun(() => this.form.keep(), { scheduler: inPause })
    forgetAtSignOut(() => this.startAnew())
    reaction(
      () => currentUser.isLogin,
      (isLogin) => isLogin && this.goOn(),
      { fireImmediately: true },
    )
  }

  get store() {
    return this.form.store as Store
  }

  startAnew() {
    this.form = this.begin()
  }

  private begin() {
    return new WrittenForm(this.place, this.make(), true)
  }

  /** With what its user has written last, be it as a guest since then. */
  private goOn() {
    const last = this.form.isHalfWritten ? undefined : writtenAt(this.place).at(-1)
    if (last?.store) this.form = last
    // What is void is told where its user looks for it.
    else if (last?.isOfNow) this.form.goOnWith(last)
  }
}

/** For each of its screens, in place of `useWritten`. */
export function useSharedForm<Store extends Lasting>({ form }: SharedForm<Store>) {
  const route = use(NavigationRouteContext)
  const screen = route?.key ?? ''
  useEffect(() => form.open(screen), [form, screen])
  useTakenBack(form, route)
  return form.store as Store
}
