import { send, withText } from '@/core/api/calls'
import { paths } from '../endpoints'
import { CargoApi } from './CargoApi'

/** What is asked for to match a cargo. */
export const HomeApi = {
  matchVessel: CargoApi.matchVessel,
  inviteOffer: CargoApi.inviteOffer,
  /** `text` follows the path, as "?vesselType=…". */
  vesselTypeMap: <Data = unknown>(text: string) => send<Data>(withText(paths.vesselTypeMap, text)),
}
