/*
 * Opens the page `Ledras` with a menu handed in and without one, and looks for the figures of
 * each.
 */
import { act, screen } from '@testing-library/react-native'
import { makeAutoObservable, runInAction } from 'mobx'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open } from '../../../tests/steps'
import Ledras from './Ledras'

/**
 * `cash` is named by the menu but not declared, so `makeAutoObservable` cannot know of it. The row
 * itself has to create the field.
 */
class Menu {
  [figure: string]: unknown
  myFundBar = [{ title: 'lang_cash_account', imgPath: 1, valKey: 'cash' }]

  constructor() {
    makeAutoObservable(this)
  }
}

test('a figure that comes later shows', async () => {
  const menu = new Menu()
  await renderScreens({ Home: undefined, Ledras: Ledras as ComponentType<never> })
  await open('Ledras', { Store: menu })
  await screen.findByText('Cash Account')
  await act(async () =>
    runInAction(() => {
      // The title was awaited first, so the row is there and has made `cash` observable. Set any
      // earlier, it would be a plain property that no observer follows.
      menu.cash = '250.00'
    }),
  )
  await screen.findByText('250.00')
})

test('without a menu of its caller, it shows what the company has', async () => {
  startSignOn()
  await signInAs('buyer')
  await renderScreens({ Home: undefined, Ledras: Ledras as ComponentType<never> })
  await open('Ledras')
  await screen.findByText('USD 225,600.00')
  screen.getByText('Finance Account')
})
