import { Loaded } from '@/components/page/Loaded'
import { CatalogueApi } from '../api/CatalogueApi'

/** What the shop is divided into. All its lists share it: once there, it shows at once. */
export const shelves = new Loaded(CatalogueApi.mallCategoryRecommend)

/** One without a name cannot be chosen. */
export const allShelves = () => (shelves.data?.categories ?? []).filter(({ display }) => display)

/** The name of a shelf, or of a category on one. */
export const categoryName = (categoryId?: string) =>
  allShelves()
    .flatMap((shelf) => [shelf, ...(shelf.categories ?? [])])
    .find(({ id }) => id === categoryId)?.display
