import { images } from '@/components/look/images'
import { isChinese } from '@/core/language/language'
import { getNewDurationUnit, type Unit } from '../../common/units'

/** What the crew and the ship take care of. */
export const POINTS = [
  {
    image: images.chartering.icon_yacht_details_top_view_1,
    title: 'CH_Yacht_point_route',
    content: 'CH_Yacht_point_route_text',
  },
  {
    image: images.chartering.icon_yacht_details_top_view_2,
    title: 'CH_Yacht_point_crew',
    content: 'CH_Yacht_point_crew_text',
  },
  {
    image: images.chartering.icon_yacht_details_top_view_3,
    title: 'CH_Yacht_point_dining',
    content: 'CH_Yacht_point_dining_text',
  },
]

export const FEATURED = [
  {
    image: images.chartering.icon_yacht_details_bottom_view_1,
    name: 'Sea Lantern',
    port: 'Singapore',
    LOA: '24 m',
    guestDay: 18,
    guestSleeping: 6,
    cabin: 3,
  },
  {
    image: images.chartering.icon_yacht_details_bottom_view_2,
    name: 'Coral Morning',
    port: 'Phuket',
    LOA: '31 m',
    guestDay: 25,
    guestSleeping: 8,
    cabin: 4,
  },
  {
    image: images.chartering.icon_yacht_details_bottom_view_3,
    name: 'Quiet Harbour',
    port: 'Hong Kong',
    LOA: '38 m',
    guestDay: 30,
    guestSleeping: 10,
    cabin: 5,
  },
]

/** In English, as they travel, and in Chinese. */
const DESTINATIONS = [
  ['Singapore', '新加坡'],
  ['Phuket', '普吉岛'],
  ['Langkawi', '兰卡威'],
  ['Bali and Komodo', '巴厘岛与科莫多'],
  ['Hong Kong', '香港'],
  ['Sanya', '三亚'],
  ['Mediterranean', '地中海'],
  ['Elsewhere', '其他地区'],
] as const

/** Of one of them, in the language of the user. */
export const placeName = (value: string) =>
  destinations().find((place) => place.value === value)?.label ?? value

export const destinations = (): Unit[] =>
  DESTINATIONS.map(([value, zh]) => ({ value, label: isChinese() ? zh : value }))

export const durations = (): Unit[] =>
  [1, 2, 3, 5, 7, 10, 14].map((days) => ({
    value: String(days),
    label: `${days} ${getNewDurationUnit(days, 'Days')}`,
  }))

export const numbers = (): Unit[] =>
  Array.from({ length: 30 }, (_, index) => ({ value: String(index + 1), label: String(index + 1) }))

export const TIMES = { AM: 'CH_Yacht_morning', PM: 'CH_Yacht_afternoon' } as const
export type CharterTime = keyof typeof TIMES
