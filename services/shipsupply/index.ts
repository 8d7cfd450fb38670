import { SearchTypes } from '@/kit/found/searchTypes'
import { paths } from '@/shipsupply/endpoints'
import type { Business } from '../market/business'
import { addressBook } from './addresses'
import { cards } from './cards'
import { catalogue } from './catalogue'
import { cart } from './catalogue/cart'
import { talking } from './chats'
import { companyCart } from './companyCart'
import { companyOrdering } from './companyorders'
import { companyOrders } from './companyorders/steps'
import { companyProducts } from './companyProducts'
import * as contract from './contract'
import { hits, listsAtHome } from './home'
import { matching } from './match'
import { ordering } from './orders'
import { buying } from './orders/buying'
import { enquiries, orders } from './orders/steps'
import { notices, refusals } from './orders/words'
import { ownProducts } from './ownProducts'
import { asking } from './requests'
import { requests } from './requests/general'
import { samples } from './samples'

export const business: Business = {
  kinds: {
    'shipsupply.enquiry': enquiries,
    'shipsupply.order': orders,
    'shipsupply.companyorder': companyOrders,
  },
  requests: { SS: requests },
  agreed: { paths, ...contract },
  paths: [
    catalogue,
    cart,
    companyProducts,
    ownProducts,
    companyCart,
    companyOrdering,
    ordering,
    buying,
    asking,
    matching,
    listsAtHome,
    addressBook,
    cards,
    talking,
  ],
  finds: { [SearchTypes.supply]: hits },
  samples,
  notices,
  refusals,
}
