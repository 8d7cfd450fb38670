import type { Context } from 'hono'
import type { ReceivedReview } from '@/core/api/reviews'
import { received } from '../../market/reviews'
import { badgeOf } from '../../pictures'
import { nameIn } from '../../reply'
import { type ShopStore, stores } from './goods'

interface Said {
  name: string
  nameZh: string
  /** Nobody's, where the buyer wanted no name. */
  company?: string
  ratings: [price: number, quality: number, service: number]
  days: number
}

/** From before the first order here. */
const SAID: Said[] = [
  {
    name: 'On the quay an hour before the ship. The list was complete, and cold where it had to be.',
    nameZh: '比船早一小时到码头，清单齐全，该冷藏的都冷藏着。',
    ...{ company: 'Saltgrass Commodities Ltd.', ratings: [4.5, 5, 5], days: 12 },
  },
  {
    name: 'Two items were out of stock. They rang before loading and offered others at the same price.',
    nameZh: '有两样缺货，装车前来电，以同价换了替代品。',
    ...{ company: 'Northern Lantern Shipping Pte. Ltd.', ratings: [4.5, 4, 5], days: 31 },
  },
  {
    name: 'Not the cheapest, but what is on the label is in the box.',
    nameZh: '不是最便宜的，但货真价实。',
    ...{ ratings: [3.5, 5, 4.5], days: 47 },
  },
  {
    name: 'The launch came alongside in the rain at three in the morning, as agreed.',
    nameZh: '凌晨三点冒着雨，按约定靠船送货。',
    ...{ company: 'Amber Quay Maritime Co., Ltd.', ratings: [4, 4.5, 5], days: 66 },
  },
  {
    name: 'Papers in order, agent happy, cook happy.',
    nameZh: '单证齐全，代理满意，大厨也满意。',
    ...{ ratings: [4.5, 4.5, 4.5], days: 90 },
  },
]

const average = (ratings: readonly number[]) =>
  Math.round((ratings.reduce((sum, rating) => sum + rating, 0) / ratings.length) * 10) / 10

function reviewOf(c: Context, { company = '', ratings, days, ...said }: Said): ReceivedReview {
  const [priceRating, qualityRating, serviceRating] = ratings
  return {
    ...{ userName: '', userAvatar: '', anonymous: !company, userCompanyName: company, category: 'SS' },
    userCompanyLogoUrl: company && badgeOf(company),
    ...{ rating: average(ratings), priceRating, qualityRating, serviceRating },
    ...{ review: nameIn(c, said), pictures: [] },
    createTime: Date.now() - days * 24 * 3600_000,
  }
}

export function reviewsOf(c: Context, store: ShopStore): ReceivedReview[] {
  const place = stores.indexOf(store)
  const earlier = SAID.filter((_, index) => (index + place) % 2 === 0).map((said) => reviewOf(c, said))
  return [...received(store.id, 'SS'), ...earlier]
}
