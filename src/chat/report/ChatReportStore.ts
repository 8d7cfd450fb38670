import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { DocumentExtension } from '@/common/files/kinds'
import { once } from '@/common/once'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenNavigation } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { myChatId } from '../chatAccount'
import { IMBrokerApi } from '../IMBrokerApi'

/** A complaint about a chat, with the files that prove it. */
class ChatReport {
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
    forgetAtSignOut(this.handleReset)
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
    const answer = await IMBrokerApi.report({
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
    })
    if (!isDone(answer)) return Toast.fail(answer.errorMessage, Toast.LONG)
    navigation?.replace('SendingEnquirySuccessScreen', {
      title: translate('SS_sent_successfully'),
      subtitle: translate('IM_report_success'),
      buttonText: translate('Close'),
      showLeft: true,
      onButtonPress: NavigationService.goBack,
    })
  })
}

export const ChatReportStore = new ChatReport()
