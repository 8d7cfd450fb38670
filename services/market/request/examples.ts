import type { Deal } from '../deals'
import type { Kind } from '../kinds'
import { DAY, writeTime } from '../times'
import { lineOf } from './lines'
import { askedIn } from './terms'

const offer = (bid: Deal) => ({
  ...lineOf(askedIn(bid).category).offer,
  ovDateWithTz: writeTime(Date.now() + DAY),
})

export const examples = {
  offer,
  requote: offer,
  deliver: () => ({
    airwayBillNumber: 'TA-20817',
    desc: 'Own van and launch',
    estDeliveryDate: writeTime(Date.now() + DAY),
  }),
} satisfies Kind['examples']
