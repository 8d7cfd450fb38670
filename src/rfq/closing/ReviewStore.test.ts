/*
 * Takes one review through the store from empty to sent, meeting each obstacle in turn: no text, a
 * text that is too short, and a picture still on its way. The steps build on each other, so their
 * order matters.
 */
import { runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { ReviewStore } from './ReviewStore'

test('a review needs a few words and stored pictures, and goes out once', async () => {
  const send = jest.fn(async (_review: object) => ({ errorCode: 0 }))
  const about = { category: 'BU', orderId: '7' }
  const store = new ReviewStore({ about, send, sent: { onButtonPress() {} } })
  for (const kind of ['PRICE', 'QTY', 'SERVICE'] as const) store.commonChange(kind, 4.5)
  expect(store.rating).toBe(false)

  // Four characters are enough for `rating`, but one short of what the check asks.
  store.commonChange('REVIEW', 'Good')
  expect(store.rating).toBe(true)
  await store.handleSubmitReview()
  expect(Toast.current?.message).toMatch(/at least 5/)

  store.commonChange('REVIEW', 'Good work')
  const { documents } = store.documentObservable
  runInAction(() => {
    documents.push({ uri: 'a', name: 'a.png', type: 'image/png', remoteUri: 'stored-a' })
    // The second picture has no `remoteUri` yet, which must hold the review back.
    documents.push({ uri: 'b', name: 'b.png', type: 'image/png', isUploading: true })
  })
  await store.handleSubmitReview()
  expect(Toast.current?.message).toMatch(/upload/)
  expect(send).not.toHaveBeenCalled()

  runInAction(() => Object.assign(documents[1] ?? {}, { isUploading: false, remoteUri: 'stored-b' }))
  // Both calls start before either has ended, and still one request goes out.
  await Promise.all([store.handleSubmitReview(), store.handleSubmitReview()])
  expect(send.mock.calls).toEqual([
    [
      {
        category: 'BU',
        orderId: '7',
        review: 'Good work',
        priceRating: 4.5,
        qualityRating: 4.5,
        serviceRating: 4.5,
        anonymous: true,
        pictures: ['stored-a', 'stored-b'],
      },
    ],
  ])
  expect(Toast.current?.message).toMatch(/review/i)
})
