import '../../../tests/measuredLists'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { ChatOtherDataStore } from './ChatOtherDataStore'
import { CardMessageType } from './cardMessages'
import EmbeddedChatScreen from './EmbeddedChatScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(() => signInToChat('buyer'))

test('a deal writes into its chat as long as that is on screen', async () => {
  await renderScreens({ Home: undefined, imChat: EmbeddedChatScreen, RFQDetailsScreen: undefined })
  await act(async () =>
    NavigationService.navigate('imChat', { supplyId: '4711', titleId: 'RFQ 12', title: '' }),
  )
  expect(screen.getByText('RFQ 12')).toBeTruthy()
  await fireEvent.changeText(screen.getByLabelText('Type a message here'), 'On the 14th?')
  await fireEvent.press(screen.getByLabelText('Send'))
  expect(await screen.findByText(/✓/)).toBeTruthy()

  const { userId } = currentUser.userInformation
  const tip = (id: string, msgDetail: string) => ({
    id,
    type: CardMessageType.quotation,
    msgDetail,
    user: { userId },
  })
  await act(async () =>
    ChatOtherDataStore.onSend?.([
      tip('a', 'not a record'),
      tip('b', JSON.stringify({ rfqId: '12', content: 'You have a quotation' })),
    ]),
  )
  expect(await screen.findByText('You have a quotation')).toBeTruthy()
  expect(screen.queryByText('not a record')).toBeNull()
  await fireEvent.press(screen.getByText('View Quotation'))
  expect(NavigationService.getCurrentRoute()).toMatchObject({ params: { item: { id: '12' } } })

  await act(async () => NavigationService.popToTop())
  expect([ChatOtherDataStore.onSend, ChatOtherDataStore.covsId]).toEqual([null, ''])
})
