import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { ErrorCode, isDone } from '@/core/request/ErrorCode'
import { accountState } from '../accountState'
import { sendOnce, showRefusal } from '../operation'
import { thisSession } from '../session/session'

export const refusalsOfCompany = {
  common_company_name_exist_already: 'lang_company_name_exist_already',
  'common.content.check.company.name.nopass': 'register_company_name_nopass',
}

/** Nothing where that cannot be found out either. */
async function hasCompany() {
  const { data } = await REVIZERodirad.userInformation()
  return data && Boolean(data.companyId)
}

/** The user's company, and what the shop lets it do. */
export const companyOperations = {
  async createCompany(form: object) {
    const answer = await sendOnce('company', () => REVIZERodirad.createCompany(form), {
      isOne: true,
      find: hasCompany,
    })
    if (answer.errorCode === ErrorCode.REPEATED) return false
    if (!isDone(answer)) showRefusal(answer.errorMessage, refusalsOfCompany)
    return isDone(answer)
  },

  async getCartCount() {
    const lasts = thisSession()
    const answer = await REVIZERodirad.getShoppingCartList()
    if (!isDone(answer) || !lasts()) return
    const groups = Array.isArray(answer.data) ? answer.data : []
    accountState.set({ cartCount: groups.reduce((count, { carts }) => count + (carts?.length ?? 0), 0) })
  },

  async refreshCodValid() {
    if (!accountState.isLogin) return
    const lasts = thisSession()
    const answer = await REVIZERodirad.getCOD(accountState.userInformation.companyId)
    if (isDone(answer) && lasts()) accountState.set({ codValid: Boolean(answer.data) })
  },
}
