import { makeTrouble } from '@services/trouble'
import { act, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { TextBox } from '@/components/inputs/TextBox'
import { send } from '@/core/api/calls'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { post } from '@/core/settings/operations'
import { sendEntered, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route, type } from '../../../tests/steps'

function Form({ navigation, route: { params } }: ScreenProps<{ list?: 'MSMyOrderScreen' } | undefined>) {
  const [text, setText] = useState('')
  useWritten(() => ({}))
  return (
    <>
      <HeaderBar
        navigation={navigation}
        onLeftPress={
          params?.list && (() => NavigationService.goBackForRouteNames(['MSMyOrderScreen'], navigation))
        }
      />
      <TextBox accessibilityLabel="Remarks" value={text} onChangeText={setText} />
    </>
  )
}

const back = () => press('Back')

test('a form is left without a question until something is entered, and once it has been sent', async () => {
  await renderScreens({ Home: undefined, Form })
  await open('Form')
  await back()
  expect(route()).toBe('Home')

  await open('Form')
  await type('Remarks', 'By barge')
  await back()
  await press('Stay')
  expect([route(), screen.getByLabelText('Remarks').props.value]).toEqual(['Form', 'By barge'])
  await act(async () => void (await sendEntered(async () => ({ errorCode: -2 }))))
  await back()
  await press('Leave')
  expect([route(), alerts.open]).toEqual(['Home', []])

  await open('Form')
  await type('Remarks', 'By barge')
  await act(async () => void (await sendEntered(async () => ({ errorCode: 0 }))))
  await back()
  expect([route(), alerts.open]).toEqual(['Home', []])
})

test('where nobody knows whether it has arrived, nobody is told that it will be lost', async () => {
  await renderScreens({ Home: undefined, Form })
  await open('Form')
  await type('Remarks', 'By barge')
  makeTrouble('rfq/none', { cut: true, times: 1 })
  await act(async () => void (await sendEntered(() => send(post('base', 'rfq/none'), {}))))
  await back()
  expect(alerts.open[0]?.message).toBe(translate('lang_maybe_sent'))
  await press('Leave')

  await open('Form')
  await type('Remarks', 'By truck')
  await back()
  expect(alerts.open[0]?.message).toBe(translate('lang_leave_form_text'))
  await press('Leave')
})

test('two quick presses are one question, which goes with its form', async () => {
  await renderScreens({ Home: undefined, Form, Sent: undefined })
  await open('Form')
  await type('Remarks', 'By barge')
  await Promise.all([back(), back()])
  expect(alerts.open).toHaveLength(1)
  const form = NavigationService.getCurrentRoute()?.key ?? ''
  await act(async () => NavigationService.replaceRoute(form, 'Sent' as 'ComingSoonScreen'))
  expect([route(), alerts.open]).toEqual(['Sent', []])
})

test.each([
  ['by itself, once it is done', () => NavigationService.goBack()],
  ['at the end of a session', () => NavigationService.closeAllBut(() => false)],
])('nobody is asked when a form closes %s', async (_, close) => {
  await renderScreens({ Home: undefined, Form })
  await open('Form')
  await type('Remarks', 'By barge')
  await act(async () => close())
  expect([route(), alerts.open]).toEqual(['Home', []])
})

test('a form waits below what its user looks at, and closes by its arrow, wherever that leads', async () => {
  await renderScreens({ Home: undefined, MSMyOrderScreen: undefined, Form })
  const write = async () => {
    await open('MSMyOrderScreen')
    await open('Form', { list: 'MSMyOrderScreen' })
    await type('Remarks', 'By barge')
  }
  await write()
  await back()
  await press('Leave')
  expect([route(), NavigationService.getRouteKeys().length]).toEqual(['MSMyOrderScreen', 2])

  await write()
  await open('MSMyOrderScreen')
  await act(async () => NavigationService.goBack())
  expect([route(), screen.getByLabelText('Remarks').props.value]).toEqual(['Form', 'By barge'])
})
