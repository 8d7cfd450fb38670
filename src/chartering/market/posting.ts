import { getUniqueID } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { type CargoEnquiry, CargoStatus, type OpenVessel, type Poster } from '../records'

/** What a guest has posted from this phone is whose sign-in follows: a page may have been read before it. */
const isPoster = (userId: string | undefined, { deviceId }: Poster) =>
  currentUser.isLogin && userId && userId !== '0'
    ? currentUser.userInformation.userId === userId
    : deviceId === getUniqueID()

/** Whether this user posted it, or a guest did from this phone. */
export const isOwnCargo = (cargo: CargoEnquiry) => isPoster(cargo.enquiryUserId, cargo)
/** It waits for offers. */
export const isOpenCargo = ({ cargoStatus = CargoStatus.STATUS_OPEN }: CargoEnquiry) =>
  cargoStatus === CargoStatus.STATUS_OPEN
export const isOwnVessel = (vessel: OpenVessel) => isPoster(vessel.createUserId, vessel)
