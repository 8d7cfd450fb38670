import { Role } from '@/core/roles/roles'
import type { Deal } from '../deals'
import type { Kind } from '../kinds'
import { DAY, writeTime } from '../times'

const wage = (monthlyCrewWage: number) => ({
  monthlyCrewWage,
  manningFee: 150,
  socialSecurity: 60,
  unionFee: 20,
  daily: '',
})

/** What the samples of each line are offered for. */
const OFFERS: Record<string, object | undefined> = {
  [Role.ShipSupply]: {
    productList: [
      { unitPrice: 310, totalPrice: 1240 },
      { unitPrice: 28, totalPrice: 560 },
    ],
    totalQuotationAmount: 1800,
  },
  [Role.Crewing]: {
    productList: [wage(9800), wage(1650)],
    totalMonthlyCost: 15_450,
    totalYearlyCost: 185_400,
  },
}

const offer = ({ no }: Deal) => ({ ...OFFERS[no.slice(0, 2)], ovDateWithTz: writeTime(Date.now() + DAY) })

export const examples = {
  offer,
  requote: offer,
  deliver: () => ({
    airwayBillNumber: 'TA-20817',
    desc: 'Own van and launch',
    estDeliveryDate: writeTime(Date.now() + DAY),
  }),
} satisfies Kind['examples']
