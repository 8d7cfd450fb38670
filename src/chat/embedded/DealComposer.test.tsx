/*
 * Follows one photo from the composer's photo button to the other end of the chat, with the
 * network down at first. The test compares two places: the store, where the photo must show at
 * once, and the service's conversation, which must gain it only after the network is back.
 */
import { conversationsOf } from '@services/chat/conversations'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { media } from '@/platform/media'
import { chatNetwork } from '../../../tests/chatLine'
import { signInToChat } from '../../../tests/chatUser'
import { renderScreens } from '../../../tests/renderScreens'
import { ChatStore } from '../ChatStore'
import { myChatId } from '../chatAccount'
import { MessageType } from '../client/IMConstant'
import { DealComposer } from './DealComposer'

// Jest lifts this call above the imports, so the factory loads its module itself instead of using
// an imported name.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

/**
 * Deal reads it when it renders, so the test must set it before renderScreens.
 */
let store: ChatStore
const Deal = ({ navigation }: ScreenProps) => <DealComposer chatStore={store} navi={navigation} />

test('a stamp that was chosen without a network shows at once, and arrives as it is with the network', async () => {
  await signInToChat('buyer')
  const talk = conversationsOf(myChatId()).find(({ bizType }) => bizType === 'SUPPLY')
  const photos = () => talk?.messages.filter(({ body }) => body.type === MessageType.image) ?? []
  // The conversation may hold photos already, so the test counts from here instead of from zero.
  const before = photos().length
  store = new ChatStore({ conversationId: talk?.id ?? '', type: 0 })
  await store.open()
  const file = new File(Paths.cache, 'stamp.png')
  file.write('a stamp')
  const photo = { uri: file.uri, width: 40, height: 30, name: 'stamp.png', type: 'image/png', size: 7 }
  jest.spyOn(media, 'choosePhotos').mockResolvedValue([photo])
  jest.spyOn(media, 'toPng').mockImplementation(async (uri) => ({ uri, width: 40, height: 30 }))
  await renderScreens({ Deal })

  // Both ways are closed: the upload of the file and the line that carries the message.
  makeTrouble('oss/', { cut: true })
  chatNetwork.isUp = false
  chatNetwork.cut()
  await fireEvent.press(screen.getByLabelText('Photo'))
  await fireEvent.press(await screen.findByText('Choose from Library'))
  await waitFor(() => expect(store.messages?.at(-1)?.body.type).toBe(MessageType.image))
  expect(photos()).toHaveLength(before)

  clearTrouble()
  chatNetwork.mend()
  // Nobody presses anything again: the waiting photo has to go out by itself, within five seconds.
  await waitFor(() => expect(photos()).toHaveLength(before + 1), { timeout: 5000 })
  expect(photos().at(-1)?.body.displayName).toBe('Harborly_IM_Image.png')
  store.close()
})
