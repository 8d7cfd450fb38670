/*
 * Checks that handBack passes the state of unsent input from a screen to the form below it. Two
 * bare screens, each asking before it is left, play the form and its line editor, and the route
 * and the open alerts show what Back did.
 */
import { Button } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { TextBox } from '@/components/inputs/TextBox'
import { alerts } from '@/core/feedback/alerts'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useAskToLeave } from '@/core/user/useWritten'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route, type } from '../../../tests/steps'
import { handBack } from './handBack'

function Form({ navigation }: ScreenProps) {
  useAskToLeave()
  return <HeaderBar navigation={navigation} />
}

function Line({ navigation }: ScreenProps) {
  useAskToLeave()
  return (
    <>
      <TextBox accessibilityLabel="Product" />
      <Button title="Add" onPress={() => handBack(navigation, () => {})} />
    </>
  )
}

test('a form that a written line was added to is not left without a question', async () => {
  await renderScreens({ Home: undefined, Form, Line })
  await open('Form')
  await open('Line')
  await press('Add')
  await press('Back')
  expect(route()).toBe('Home')

  // With text typed, the form takes over the unsent state of the line, so Back raises one question
  // and stays.
  await open('Form')
  await open('Line')
  await type('Product', 'Two drums')
  await press('Add')
  await press('Back')
  expect([route(), alerts.open.length]).toEqual(['Form', 1])
})
