import { discardWritten, hideUserData } from '@/core/user/userData'
import { chatAccount } from '../chatAccount'
import { AccountRecord } from './AccountRecord'

const settled = () => new Promise((resolve) => setTimeout(resolve, 20))

test('what was written waits over an expired session, and goes when somebody else signs in', async () => {
  const loaded = jest.fn()
  const record = new AccountRecord<string[]>('Written', loaded)
  const comeBack = async () => {
    chatAccount.set({})
    chatAccount.set({ imUserName: 'mara' })
    await settled()
    return loaded.mock.lastCall
  }
  await comeBack()
  record.save(['a draft'])
  hideUserData()
  expect(await comeBack()).toEqual([['a draft']])
  discardWritten()
  expect(await comeBack()).toEqual([undefined])
})
