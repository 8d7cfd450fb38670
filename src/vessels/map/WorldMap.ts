import { lazily } from '@/common/lazily'

/** The map itself, which is large: whoever leads to one fetches it ahead. */
export const WorldMap = lazily(() => import('@/platform/map'))
