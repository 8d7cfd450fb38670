/*
 * Describes crewing requests to the general request code: the form, the rows shown in the details,
 * the seller's role, the chat type, the quotation and an example offer.
 */
import { BizType } from '@/chat/ChatConstants'
import { CrewingRfqForm } from '@/crewing/requestForm'
import { type Field, itemsOf } from '../../market/request/groups'
import type { RequestLine } from '../../market/request/lines'
import { linesOf } from '../../market/request/quotations/says'
import { quotation } from './quotation'

const RANK: Field[] = [
  ['rank', 'lang_Rank'],
  ['vacancy', 'createrfq_common_no_persion'],
  ['contractMths', 'createrfq_common_length_of_contract2'],
]

/**
 * The example offer adds up for one master and three able seamen: 10030 + 3 * 1880 = 15670 a
 * month, and twelve times that is 188040.
 */
const wage = (monthlyCrewWage: number) => ({
  monthlyCrewWage,
  manningFee: 150,
  socialSecurity: 60,
  unionFee: 20,
  daily: '',
})

/** Crews that are asked for by the general form, of several agencies. */
export const requests: RequestLine = {
  form: () => CrewingRfqForm,
  inDetails: (request, say) => ({ crewList: linesOf(request).map((rank) => itemsOf(rank, RANK, say)) }),
  seller: 'manning_agency',
  chat: { bizType: BizType.CREWING },
  quotation,
  total: 'totalYearlyCost',
  offer: {
    productList: [wage(9800), wage(1650)],
    totalMonthlyCost: 15_670,
    totalYearlyCost: 188_040,
  },
}
