import { runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { signInToChat } from '../../../tests/chatUser'
import { IMBrokerApi } from '../IMBrokerApi'
import { ChatReportStore as store } from './ChatReportStore'

const type = 'application/pdf'

test('a report goes out once every file is stored, and its form gives way', async () => {
  await signInToChat('buyer')
  const report = jest.spyOn(IMBrokerApi, 'report')
  const replace = jest.fn()
  store.init({ accusedAccount: 'im7', isGroup: false })
  store.commonChange('REVIEW', 'Asks for money before the contract.')
  runInAction(() => {
    store.documentObservable.documents = [
      { uri: 'one', name: 'one.pdf', type, isUploading: false, remoteUri: 'stored/one.pdf' },
      { uri: 'two', name: 'two.pdf', type, isUploading: true },
    ]
  })
  await store.submit({ replace })
  expect(Toast.current?.message).toMatch(/wait/i)
  expect(report).not.toHaveBeenCalled()

  runInAction(() =>
    Object.assign(store.documentObservable.documents[1] ?? {}, { remoteUri: 'stored/two.pdf' }),
  )
  await store.submit({ replace })
  const docUrls = report.mock.calls[0]?.[0].docs.map(({ docUrl, fileType }) => [docUrl, fileType])
  expect(docUrls).toEqual([
    ['stored/one.pdf', 'PDF'],
    ['stored/two.pdf', 'PDF'],
  ])
  expect(replace).toHaveBeenCalledWith('SendingEnquirySuccessScreen', expect.anything())
})
