import { isPlainRecord } from '@/common/emptiness'
import { BasicDataApi } from '@/core/api/BasicDataApi'
import type { Brand } from '../records'

/** A brand, and the shelf on which most of it stands. */
export interface PopularBrand extends Brand {
  categoryId?: string
}

const isBrand = (entry: unknown): entry is PopularBrand =>
  isPlainRecord(entry) && typeof entry.id === 'string' && typeof entry.name === 'string'

/** The operator writes them into a setting: what cannot be read there is left out. */
export async function loadPopularBrands() {
  const answer = await BasicDataApi.getDefaultData('SUPPLY_HOME_POPULAR_BRAND')
  let written: unknown
  try {
    written = JSON.parse(answer.data?.configContent ?? '[]')
  } catch {
    written = []
  }
  return { ...answer, data: (Array.isArray(written) ? written : []).filter(isBrand) }
}
