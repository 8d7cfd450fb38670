import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Pages } from '@/components/lists/Pages'
import type { FoundCompany } from '@/core/api/account'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { sendOnce } from '../operation'
import { noteJoin } from './companyToJoin'

/** The server's offset counts the page that is asked for. */
const PAGE = 10

export const nameOf = (company: FoundCompany) => (typeof company === 'string' ? company : company.name) ?? ''

/** The companies that a user can join. The search stays from one visit to the next. */
class CompanyJoin {
  keyword = ''
  /** What the list was begun with: an emptied search leaves it as it is. */
  private listed = ''

  readonly pages = new Pages<FoundCompany>(async ({ loaded }) => {
    const answer = await this.doSearchCompany(loaded)
    return isDone(answer) ? { rows: answer.data?.companyList ?? [] } : undefined
  })

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    forgetAtSignOut(this.forget)
  }

  setKeyword(text: string) {
    this.keyword = text
    if (text) void this.pages.restart()
  }

  doSearchCompany(loaded: number) {
    if (loaded === 0) this.listed = this.keyword
    return REVIZERodirad.doSearchCompany({ offset: loaded + PAGE, companyName: this.listed })
  }

  joinCompany = once(async (company: FoundCompany, navigation: ScreenNavigation) => {
    const answer = await sendOnce('join', () => REVIZERodirad.joinCompany(company))
    if (answer.errorCode === ErrorCode.REPEATED) return
    if (!isDone(answer)) return Toast.fail(answer.errorMessage)
    void noteJoin(nameOf(company))
    Toast.success(translate('account_join_success'))
    if (navigation.isFocused()) navigation.navigate('registerFinish', { CompanyName: nameOf(company) })
  })

  private forget() {
    this.keyword = ''
    this.pages.replace([])
  }
}

export const CompanyJoinStore = new CompanyJoin()
