import { me, mybiz, payment } from './account'
import { chartering } from './chartering'
import { homeEntryPoint, tabBar } from './firstScreen'
import { home, im, star } from './home'
import { icon } from './icon'
import { bunkering, insurance, marineMatch, marineService, portAgency, qrCode } from './services'
import { crewing, snp, vessels } from './ships'
import { details, shipSupply, shipSupplyOrder, shipSupplyRFQ } from './supply'
import { tools } from './tools'

export const images = {
  icon,
  crewing,
  snp,
  vessels,
  bunkering,
  insurance,
  marineMatch,
  marineService,
  portAgency,
  qrCode,
  tools,
  details,
  shipSupply,
  shipSupplyOrder,
  shipSupplyRFQ,
  chartering,
  me,
  mybiz,
  payment,
  home,
  homeEntryPoint,
  im,
  star,
  tabBar,
}

export default images
