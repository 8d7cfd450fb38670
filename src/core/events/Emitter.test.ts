import { scriptErrors } from '@/platform/scriptErrors'
import { EventBus } from './Emitter'

test('a listener that fails leaves the others and the publisher alone', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const report = jest.fn()
  scriptErrors.setHandler(report)
  const heard: string[] = []
  const listeners = [
    EventBus.subscribe('sent', () => {
      throw new Error('broken')
    }),
    EventBus.subscribe<string>('sent', (id) => heard.push(id)),
  ]
  EventBus.publish('sent', 'BU1')
  expect(heard).toEqual(['BU1'])
  expect(report).toHaveBeenCalledWith(new Error('broken'), false)
  for (const listener of listeners) listener.remove()
})
