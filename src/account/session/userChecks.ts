import { Role, RoleType, roleTypeInLine, userRole } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { session } from './session'

const VERIFIED = 'V'

/** The user's e-mail address is confirmed. */
export const isVerify = () => currentUser.userInformation.userStatus === VERIFIED

/** The user may act on enquiries. */
export const isVerifyUser = () => currentUser.isLogin && isVerify()

/** A signed-in user still has to register a company, or join one. */
export const NoCompanyInfo = () => currentUser.isLogin && !currentUser.userInformation.companyId

/** The same, also where a company has accepted the user since the phone last asked. */
export async function lacksCompany() {
  if (NoCompanyInfo()) await session.getUserInformation()
  return NoCompanyInfo()
}

/** A company's own products are neither bought nor asked about. */
export const isMyself = (companyId?: string | number | null) =>
  Boolean(companyId) && String(companyId) === String(currentUser.userInformation.companyId)

/** Which side of a trade the user is on. */
export const roles = {
  getUserRole: () => userRole(currentUser.userInformation),
  getRoleType: (line: string) => roleTypeInLine(currentUser.userInformation, line),
  isShipSupplyBuyer: () => roleTypeInLine(currentUser.userInformation, Role.ShipSupply) === RoleType.Buyer,
  isVerifyUser,
}
