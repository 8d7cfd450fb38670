import type { Context } from 'hono'
import { badgeOf } from '../pictures'
import { type Company, companies } from '../records/companies'
import { nameIn } from '../reply'
import type { WholeReview } from './reviews'

const DAY = 24 * 3600_000
/** A review has the same time whenever it is read. */
const START = Date.now()

type Said = readonly [text: string, textZh: string]

/** By what the company does. */
const SAID: Record<'SS' | 'BU' | 'PA' | 'MS' | 'CW' | 'owner' | 'cargo', Said[]> = {
  SS: [
    [
      'On the quay an hour before the ship. The list was complete, and cold where it had to be.',
      '比船早一小时到码头，清单齐全，该冷藏的都冷藏着。',
    ],
    [
      'Two items were out of stock. They rang before loading and offered others at the same price.',
      '有两样缺货，装车前来电，以同价换了替代品。',
    ],
    ['Not the cheapest, but what is on the label is in the box.', '不是最便宜的，但货真价实。'],
    [
      'The launch came alongside in the rain at three in the morning, as agreed.',
      '凌晨三点冒着雨，按约定靠船送货。',
    ],
    ['Papers in order, agent happy, cook happy.', '单证齐全，代理满意，大厨也满意。'],
  ],
  BU: [
    ['Barge alongside on time, figures within two tonnes of ours.', '驳船准时靠泊，计量与我方相差不到两吨。'],
    ['Samples sealed in front of our chief, no discussion.', '当着轮机长的面封样，没有争议。'],
    ['The price held although the ship was a day late.', '船晚到一天，价格不变。'],
    ['Good fuel, slow paperwork.', '油品好，单据慢一些。'],
  ],
  PA: [
    ['Berth, pilot and customs were ready before we asked.', '泊位、引水和海关，没等我们开口就安排好了。'],
    ['The final account was below the estimate. That is rare.', '结算低于预估，实属少见。'],
    ['Answered at two in the morning, twice.', '凌晨两点来电，两次都接了。'],
    ['Crew change went smoothly, the van was late.', '换班顺利，接送车晚了些。'],
  ],
  MS: [
    ['Two riders, four days, and the generator runs again.', '两名工程师，四天，发电机恢复运转。'],
    ['They found the second fault before we sailed with it.', '开航前又查出第二处故障，避免了隐患。'],
    ['Clear report with photos of every step.', '报告清楚，每一步都有照片。'],
    ['Spare parts took longer than promised.', '备件比承诺的晚到。'],
  ],
  CW: [
    ['The third officer they sent now sails as second with us.', '派来的三副，如今已是我们的二副。'],
    ['Documents complete, visas on time.', '证件齐全，签证及时。'],
    ['A replacement for the cook was on board within a week.', '一周内就换来了新大厨。'],
    ['Honest about who is available and who is not.', '谁能上船、谁不能，实话实说。'],
  ],
  owner: [
    ['Holds clean and dry at the first inspection.', '货舱首检即合格，干净干燥。'],
    ['The master kept us informed every noon.', '船长每天中午都报船位。'],
    ['Speed and consumption as described.', '航速油耗与描述相符。'],
    ['Fair talks about demurrage, settled in a week.', '滞期费商谈公道，一周结清。'],
  ],
  cargo: [
    ['Cargo was ready when the ship was.', '船到货到，无需等待。'],
    ['Freight paid two days after signing.', '签单后两天即付运费。'],
    ['Clear instructions, one person to call.', '指示清楚，专人对接。'],
    ['Laytime statement agreed without a lawyer.', '装卸时间一次谈妥，没有动用律师。'],
  ],
}

const BUYERS = [
  'Northern Lantern Shipping Pte. Ltd.',
  undefined,
  'Thymari Sea Transport S.A.',
  'Monsoon Gate Shipping Pte. Ltd.',
  undefined,
  'Incirli Denizcilik A.S.',
]

function doingOf({ bizType, categories }: Company): keyof typeof SAID {
  if (bizType === 'shipowner') return 'owner'
  if (bizType === 'cargo_owner') return 'cargo'
  const lines = categories.map((category) => category.slice(0, 2))
  const [line = 'SS'] = lines.includes('SS') ? ['SS'] : lines
  return line in SAID ? (line as keyof typeof SAID) : 'SS'
}

/** Halves of stars, which come to the rating together. */
function ratingsFor(rating: number, count: number) {
  const until = (place: number) => Math.round(rating * place * 2) / 2
  return Array.from({ length: count }, (_, place) => until(place + 1) - until(place))
}

/** What was said of a sample company before the first order here. */
export function earlierReviews(c: Context | undefined, company: Company, rating: number): WholeReview[] {
  if (!rating) return []
  const doing = doingOf(company)
  const said = SAID[doing]
  const ratings = ratingsFor(rating, said.length * 3)
  const first = Number(company.id.slice(-2))
  return said.map(([name, nameZh], index) => {
    const [priceRating = 0, qualityRating = 0, serviceRating = 0] = ratings.slice(index * 3)
    const buyer = BUYERS[(first + index) % BUYERS.length]
    const by = buyer === company.name ? undefined : buyer
    const { contactName = '' } = companies.find((one) => one.name === by) ?? {}
    return {
      id: `${company.id}-${index}`,
      userName: contactName,
      userAvatar: contactName && badgeOf(contactName),
      anonymous: !by,
      userCompanyName: by ?? '',
      userCompanyLogoUrl: by ? badgeOf(by) : '',
      priceRating,
      qualityRating,
      serviceRating,
      rating: Math.round(((priceRating + qualityRating + serviceRating) / 3) * 10) / 10,
      review: c ? nameIn(c, { name, nameZh }) : name,
      pictures: [],
      category: doing === 'owner' || doing === 'cargo' ? 'CH' : doing,
      createTime: START - (12 + index * 19 + first) * DAY,
    }
  })
}
