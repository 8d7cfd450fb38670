/*
 * Tests the search through its screen and directly through its store, which is one object for all
 * tests and is therefore cleared after each. makeTrouble delays or breaks a single request for
 * messages, so that races and failures happen in the same way every time.
 */
import '../../../tests/measuredLists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { HighlightedText } from '@/components/display/HighlightedText'
import { NavigationService } from '@/core/navigation/NavigationService'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import type { ChatMessage } from '../records'
import { ChatHistorySearchStore as store } from './ChatHistorySearchStore'
import ChatSearchScreen from './ChatSearchScreen'

beforeAll(() => signInToChat('buyer'))
afterEach(store.clearSearchBox)

test('contacts and messages are found, and a message opens its chat where it stands', async () => {
  await renderScreens({ Home: undefined, ChatSearchScreen, ChatScreen: undefined })
  await act(async () => NavigationService.navigate('ChatSearchScreen'))
  // Blanks at the ends and capitals must not matter: this has to find 'agrees'.
  await fireEvent.changeText(screen.getByLabelText('Search chat history'), ' AGREES ')
  await fireEvent.press(await screen.findByText(/The superintendent agrees/))
  const { routeName, params } = NavigationService.getCurrentRoute() ?? {}
  const { targetMessage } = params as { targetMessage: ChatMessage }
  expect([routeName, targetMessage.body.text]).toEqual([
    'ChatScreen',
    'The superintendent agrees. Please send the quotation.',
  ])

  // Goes straight to the store, with only the first name and in small letters.
  await act(() => store.onSearch('joost'))
  expect(store.searchResultArr[0]).toMatchObject({
    sectionType: 'Contacts',
    data: [{ imNickName: 'Joost van der Wiel' }],
  })
})

test('the answer to an older search is dropped', async () => {
  // Only the first request is slow, so the answer for 'barge' comes before the one for 'rope'.
  makeTrouble('messages/search', { delay: 60, times: 1 })
  const older = store.onSearch('rope')
  await store.onSearch('barge')
  const found = store.searchResultArr
  await older
  expect(found).toHaveLength(1)
  // The late answer has come in by now and must have changed nothing.
  expect(store.searchResultArr).toEqual(found)

  makeTrouble('messages/search', { delay: 30, times: 1 })
  const abandoned = store.onSearch('rope')
  // Clears while the request is still under way; its answer must not bring hits back.
  store.clearSearchBox()
  await abandoned
  expect(store.searchResultArr).toEqual([])
})

test('a failed search can be tried again', async () => {
  makeTrouble('messages/search', { status: 500, times: 1 })
  await store.onSearch('rope')
  expect([store.hasFailed, store.searchResultArr.length]).toEqual([true, 0])
  // The trouble was for one request, so the same key now succeeds.
  await store.retry()
  expect([store.hasFailed, store.searchResultArr.length]).toEqual([false, 1])
})

test('what was searched for stands out', async () => {
  // The search has no accent, but the hit keeps its spelling. getByText compares the whole text of
  // an element, so the word has to stand in one of its own.
  await render(<HighlightedText text="Port of Malmö" searchKey="malmo" />)
  expect(screen.getByText('Malmö')).toBeTruthy()
})
