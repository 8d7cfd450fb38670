import { NavigationService } from '@/core/navigation/NavigationService'
import { BusinessType } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { makeOffer } from '../makeOffer'
import type { CargoEnquiry } from '../records'
import { isOpenCargo, isOwnCargo } from './posting'

/** Only owners of ships offer, each once, and while the cargo waits for offers. Who a guest is turns out at the sign-in. */
export const mayOffer = (cargo: CargoEnquiry) =>
  isOpenCargo(cargo) &&
  !isOwnCargo(cargo) &&
  !cargo.offered &&
  (!currentUser.isLogin || currentUser.userInformation.bizType === BusinessType.ShipOwner.code)

export const offerForCargo = (cargo: CargoEnquiry) =>
  currentUser.isLogin
    ? NavigationService.navigate('MakeOfferScreen', { enquiryId: cargo.enquiryId, row: cargo })
    : makeOffer(cargo)
