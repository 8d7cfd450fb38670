/*
 * Plays two starts of AlertQueue, with release and activities served by spies. The first start
 * goes through the questions in order, with a change of tab in between; the second must stay
 * silent.
 */
import { waitFor } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { ErrorCode } from '@/core/request/ErrorCode'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import { HomeApi } from '../HomeApi'
import { KEY_SET_LANGUAGE, KEY_SET_PRIVACY_POLICY } from '../notices'
import { AlertQueue } from './AlertQueue'

const release = {
  id: '7',
  version: '9.1',
  remindMode: 3,
  forceUpdate: 0,
  link: '',
  zhTitle: '',
  enTitle: '',
  description: '',
  enDescription: '',
}

const answer = <Data>(data: Data) => Promise.resolve({ errorCode: ErrorCode.SUCCESS, data })
const choose = (tab: string) =>
  runInAction(() => {
    // Inside an action, so MobX runs the queue's reaction as soon as the change is complete.
    HomeTabbar.selectedTab = tab
  })

beforeEach(() => {
  choose(HomeTabArray.homeTab)
  jest.spyOn(REVIZERodirad, 'versionCheckUpdate').mockImplementation(() => answer(release))
  // Only the first of the two has an image, and only that one is expected in the queue.
  jest.spyOn(HomeApi, 'getMarineActivitys').mockImplementation(() =>
    answer({
      records: [
        { id: '1', remindMode: 2, bannerImageUrl: 'quay.png' },
        { id: '2', remindMode: 2 },
      ],
    }),
  )
})

test('one question follows the other, none over what the user does, and none comes back at the next start', async () => {
  const queue = new AlertQueue()
  const end = queue.start()
  await waitFor(() => expect(queue.shown).toBe(KEY_SET_PRIVACY_POLICY))
  queue.acceptPolicy()
  await waitFor(() => expect(queue.shown).toBe(KEY_SET_LANGUAGE))
  queue.finish(KEY_SET_LANGUAGE)
  await waitFor(() => expect(queue.shown).toBe('version'))

  choose(HomeTabArray.accountTab)
  queue.finish('version')
  // 600 ms outlast the queue's pause of 500 ms, so now only the other tab holds the activity back.
  await new Promise((resolve) => setTimeout(resolve, 600))
  expect(queue.shown).toBeUndefined()
  choose(HomeTabArray.homeTab)
  // No waiting is needed: the change of tab runs the reaction at once.
  expect(queue.shown).toBe('activity')
  expect(queue.activities).toMatchObject([{ id: '1' }])
  end()

  const next = new AlertQueue()
  const endNext = next.start()
  // The second call shows that the new queue has reached the last step of its check; the 50 ms let
  // its answer be taken in.
  await waitFor(() => expect(HomeApi.getMarineActivitys).toHaveBeenCalledTimes(2))
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(next.shown).toBeUndefined()
  endNext()
})
