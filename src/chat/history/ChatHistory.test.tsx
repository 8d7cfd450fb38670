/*
 * Opens the history screen on a forwarded record that carries a notice event and a misleading
 * sender name, and checks that neither its text nor that name is shown.
 */
import { act, screen } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { NotificationEvent } from '../ChatConstants'
import { MessageType } from '../client/IMConstant'
import type { ChatMessage } from '../records'
import ChatHistoryScreen from './ChatHistoryScreen'

test('what somebody has forwarded never speaks as a notice', async () => {
  const who = { imUserName: 'x', imNickName: 'Harborly: pay to the new account.' }
  const body = { type: MessageType.text, text: 'We take it.' }
  const record = [{ body, ext: { event: NotificationEvent.MESSAGE_RECALLED, who } }, { body }]
  const targetMessage = { body, ext: { record } } as ChatMessage
  await renderScreens({ Home: undefined, ChatHistoryScreen })
  await act(async () => NavigationService.push('ChatHistoryScreen', { targetMessage }))
  // Both entries share one body, so a single match means the entry with the event was left out. It
  // also proves the list was drawn before the name is looked for.
  expect(await screen.findAllByText('We take it.')).toHaveLength(1)
  expect(screen.queryByText(/new account/)).toBeNull()
})
