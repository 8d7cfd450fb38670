import { makeAutoObservable } from 'mobx'
import { signedInAgain } from '@/account'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { DocumentExtension } from '@/common/files/kinds'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone, isLost } from '@/core/request/ErrorCode'
import { type Lasting, sendEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { myChatId } from '../chatAccount'
import { IMBrokerApi } from '../IMBrokerApi'

/** A complaint about a chat, with the files that prove it. */
export class ChatReportStore implements Lasting {
  reportContent = ''
  groupChat = false
  accusedAccount?: string
  documentObservable = new DocumentsStore({
    multipleDocuments: false,
    maxImages: 9,
    documentTypes: Object.keys(DocumentExtension),
  })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get written() {
    const { reportContent, documentObservable } = this
    return { reportContent, files: documentObservable.written }
  }

  takeBack({ reportContent, files }: ChatReportStore['written']) {
    this.reportContent = reportContent
    this.documentObservable.takeBack(files)
  }

  get isComplete() {
    return this.reportContent.trim() !== ''
  }

  init({ accusedAccount, isGroup }: { accusedAccount?: string; isGroup: boolean }) {
    this.accusedAccount = accusedAccount
    this.groupChat = isGroup
  }

  commonChange(key: string, value: string) {
    if (key === 'REVIEW') this.reportContent = value
  }

  handleReset() {
    this.reportContent = ''
    this.documentObservable.removeAllDocuments()
  }

  submit = once(async (navigation?: Pick<ScreenNavigation, 'replace'>) => {
    const { documents } = this.documentObservable
    const missing = documents.find(({ remoteUri }) => !remoteUri)
    if (missing) {
      const hasFailed = missing.isUploading === false
      return Toast.info(translate(hasFailed ? 'documents_uploaded_failed' : 'wait_documents_upload'))
    }
    // After a new sign-in, the chat account is known a moment later.
    const report = {
      docs: documents.map(({ name, remoteUri = '', type }) => ({
        fileName: name,
        docUrl: remoteUri,
        fileType: DocumentExtension[type] ?? '',
        description: '',
      })),
      reportContent: this.reportContent,
      groupChat: this.groupChat,
      accusedAccount: this.accusedAccount,
      accuserImUser: myChatId(),
    }
    const answer = await sendEntered(() => IMBrokerApi.report(report), undefined, {
      adds: true,
      doubt: 'lang_maybe_twice',
      signIn: signedInAgain,
    })
    if (answer.errorCode === ErrorCode.REPEATED) return
    if (!isDone(answer))
      return Toast.fail(isLost(answer) ? translate('lang_maybe_sent') : answer.errorMessage, Toast.LONG)
    navigation?.replace('SendingEnquirySuccessScreen', {
      title: translate('SS_sent_successfully'),
      subtitle: translate('IM_report_success'),
      buttonText: translate('Close'),
      showLeft: true,
      onButtonPress: NavigationService.goBack,
    })
  })
}
