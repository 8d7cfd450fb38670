import type { FilterOption, FilterSection, SpecificationGroup } from '@/core/api/lists'
import { groups } from './catalogue'
import { goodById, goods, inLanguage, shelves } from './catalogue/goods'

type Named = { id: string; name: string; nameZh: string }

const optionsOf = (all: readonly Named[], isChinese: boolean): FilterOption[] =>
  all.map(({ id, name, nameZh }) => ({ id, name: isChinese ? nameZh : name }))

/** The shelves, of which the client then asks for the parts. */
const sectionIn = (isChinese: boolean): FilterSection => ({
  fieldType: 'FlowButtons',
  displayTitle: isChinese ? '类别' : 'Category',
  needDynamicFetch: true,
  buttonOptions: optionsOf(shelves, isChinese),
})

/** Where a product stands in the shop, and what can be chosen of it. */
function shelfOf(productId: string) {
  const good = goodById.get(productId)
  if (!good) return []
  const items = groups([good]).flatMap((group) => group.items)
  return [good.shelf.id, good.category.id, ...items.map(({ id }) => id)]
}

export const shop = { sectionIn, shelfOf }

export const subCategories = (shelfId: string | undefined, isChinese: boolean) =>
  optionsOf(shelves.find(({ id }) => id === shelfId)?.categories ?? [], isChinese)

/** What the products of a category differ in. */
export const specifications = (categoryId: string | undefined, isChinese: boolean): SpecificationGroup[] =>
  groups(
    goods.filter(({ category }) => category.id === categoryId),
    (text) => (text === 'Brand' && isChinese ? '品牌' : inLanguage(isChinese, text)),
  )
