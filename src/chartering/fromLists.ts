import { signedIn } from '@/account'
import { functionAccess } from '@/common/access'
import { OrderStatus } from '@/core/api/rfqCodes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { FunctionName } from '@/core/roles/permissions'
import { Role, RoleType, SubCategory } from '@/core/roles/roles'

interface OpenCargo {
  id: string
  rfqNo?: string
  quotationId?: string
}

const may = async (action: FunctionName) => (await signedIn()) && functionAccess(action, true)

/** Offers a vessel for an open cargo. */
export async function offerFor({ id, rfqNo = '', quotationId }: OpenCargo) {
  if (!(await may(FunctionName.CharteringAddOffer))) return
  NavigationService.navigate('orderManagementDetails', {
    PARAMS_DATA: {
      role: Role.Chartering,
      subCategory: SubCategory.CH.CHCVC,
      roleType: RoleType.Seller,
      rfqNo,
      rfqId: id,
      quotationId,
      orderStatus: OrderStatus.Open.status,
    },
  })
}

/** Asks the owner of an open vessel for an offer. */
export async function invite(vessel: { id: string }, onSent: () => void) {
  if (!(await may(FunctionName.CharteringInviteOffer))) return
  NavigationService.navigate('SendInviteScreen', {
    Role: Role.Chartering,
    subRole: SubCategory.CH.CHCVC,
    selectedItem: { ...vessel },
    callBack: onSent,
  })
}
