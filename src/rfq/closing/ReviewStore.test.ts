import { runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { forgetUserData } from '@/core/user/userData'
import { ReviewStore } from './ReviewStore'

test('a review needs a few words and stored pictures, goes out once, and gives way to the page that says so', async () => {
  const send = jest.fn(async (_review: object) => ({ errorCode: 0 }))
  const store = new ReviewStore<{ orderId: string }>({
    form: { category: 'BU' },
    send,
    about: (order) => order,
    sent: () => ({ onButtonPress() {} }),
  })
  const navigation = { replace: jest.fn() }
  store.init({ orderId: '7' })
  for (const kind of ['PRICE', 'QTY', 'SERVICE']) store.actions.commonChange(kind, 4.5)
  expect(store.state.rating).toBe(false)

  store.commonChange('REVIEW', 'Good')
  expect(store.state.rating).toBe(true)
  await store.handleSubmitReview(navigation)
  expect(Toast.current?.message).toMatch(/at least 5/)

  store.commonChange('REVIEW', 'Good work')
  const { documents } = store.documentObservable
  runInAction(() => {
    documents.push({ uri: 'a', name: 'a.png', type: 'image/png', remoteUri: 'stored-a' })
    documents.push({ uri: 'b', name: 'b.png', type: 'image/png', isUploading: true })
  })
  await store.handleSubmitReview(navigation)
  expect(Toast.current?.message).toMatch(/upload/)
  expect(send).not.toHaveBeenCalled()

  runInAction(() => Object.assign(documents[1] ?? {}, { isUploading: false, remoteUri: 'stored-b' }))
  await Promise.all([store.handleSubmitReview(navigation), store.handleSubmitReview(navigation)])
  expect(send.mock.calls).toEqual([
    [
      {
        category: 'BU',
        review: 'Good work',
        priceRating: 4.5,
        qualityRating: 4.5,
        serviceRating: 4.5,
        anonymous: true,
        pictures: ['stored-a', 'stored-b'],
        orderId: '7',
      },
    ],
  ])
  expect(navigation.replace).toHaveBeenCalledTimes(1)

  const late = store.handleSubmitReview(navigation)
  forgetUserData()
  await late
  expect(send).toHaveBeenCalledTimes(2)
  expect(navigation.replace).toHaveBeenCalledTimes(1)
})
