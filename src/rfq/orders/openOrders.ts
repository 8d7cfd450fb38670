import { signedIn } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { RoleType, roleTypeInLine } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'

/** On which sides of a line a user's company can be. Who sells there may buy too, and sees the sales first. */
export const sidesIn = (line = ''): readonly string[] =>
  roleTypeInLine(currentUser.userInformation, line) === RoleType.Seller
    ? [RoleType.Seller, RoleType.Buyer]
    : [RoleType.Buyer]

/** What became of the requests of a line of business. */
export async function openOrders(line: string, side?: string) {
  if (!(await signedIn())) return
  NavigationService.navigate('orderManagement', { Role: line, RoleType: side ?? sidesIn(line)[0] })
}
