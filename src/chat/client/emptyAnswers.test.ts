import { ChatStore } from '../ChatStore'
import { IMBrokerApi } from '../IMBrokerApi'
import { UserConversations } from '../messages/UserConversations'
import { chatSocket } from './ChatSocket'
import { EventEmitter } from './EventEmitter'

test('a server that has nothing to tell has answered all the same', async () => {
  jest.spyOn(chatSocket, 'request').mockResolvedValue(undefined)
  jest.spyOn(IMBrokerApi, 'getConversations').mockResolvedValue({ errorCode: 0, data: [] })
  const onAnswer = jest.fn()
  const chats = new UserConversations(onAnswer)
  await chats.ask()
  expect(onAnswer).toHaveBeenCalled()

  const chat = new ChatStore({ conversationId: '7', type: 0 })
  await chat.loadMessages()
  expect(chat.messages).toEqual([])
})

test('an event may come without anything that it tells', async () => {
  jest.spyOn(chatSocket, 'request').mockResolvedValue(undefined)
  const complaints = jest.spyOn(console, 'error').mockImplementation()
  const chat = new ChatStore({ conversationId: '7', type: 0 })
  await chat.open()
  for (const tell of Object.values(EventEmitter)) for (const payload of [undefined, [], {}]) tell(payload)
  expect(complaints).not.toHaveBeenCalled()
  chat.close()
})
