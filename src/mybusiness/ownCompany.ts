import type { Loaded } from '@/components/page/Loaded'
import { ErrorCode, isDone, isSessionOver, type Result } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { currentUser } from '@/core/user/currentUser'
import { type CompanyDetails, MiniSiteApi } from './MiniSiteApi'
import type { ProfileSections } from './profile/sections'

/** A guest who has followed a link here is asked by the page itself to sign in. */
export const readAsUser = async <Data>(read: () => Promise<Result<Data>>): Promise<Result<Data>> =>
  currentUser.isLogin ? read() : { errorCode: ErrorCode.LOGIN_EXPIRED }

/** Editing pages are never told a company: they read, and write, that of their user. Without one, there is nothing to read. */
export const readOwn = <Data>(read: (companyId: string) => Promise<Result<Data>>) =>
  readAsUser<Data>(async () => {
    const { companyId } = currentUser.userInformation
    return companyId ? read(companyId) : { errorCode: ErrorCode.SUCCESS }
  })

export const readOwnCompany = () => readOwn<CompanyDetails>(MiniSiteApi.getSupplierXCompanyInfoDetail)

/**
 * For `sendWritten` and `sendStep`. The server takes a section whole, so what the page has loaded is read once more before:
 * what others have saved meanwhile stays, and what cannot be read is not written over.
 */
export const savingWhole =
  <Data>(page: Loaded<[], Data>, save: (now: Data) => Promise<Result>) =>
  () =>
    after(page.peek, async (now): Promise<Result> => {
      if (now?.data && isDone(now)) return save(now.data)
      // Only the reading failed: nobody need fear that it was sent.
      return { errorCode: now && isSessionOver(now) ? now.errorCode : ErrorCode.OUTDATED }
    })

export const savingSection = <Name extends keyof ProfileSections, Data>(
  page: Loaded<[], Data>,
  name: Name,
  sectionOf: (now: Data) => ProfileSections[Name],
) =>
  savingWhole(page, (now) => {
    const save = name === 'gtcDocuments' ? MiniSiteApi.addGTC : MiniSiteApi.doModifyCompanyInfo
    return save([{ name, json: JSON.stringify(sectionOf(now)) }])
  })
