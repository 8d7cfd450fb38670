import { Loaded } from '@/components/page/Loaded'
import { CatalogueApi } from '../api/CatalogueApi'

/** What the shop is divided into. All its lists share it: once there, it shows at once. */
export const shelves = new Loaded(CatalogueApi.mallCategoryCategorySub)

/** One without a name cannot be chosen. */
export const allShelves = () => (shelves.data ?? []).filter(({ display }) => display)

export const shelfWith = (categoryId?: string) => shelves.data?.find(({ id }) => id === categoryId)
