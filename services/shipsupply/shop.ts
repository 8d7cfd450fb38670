import type { FilterOption, FilterSection, SpecificationGroup } from '@/core/api/lists'
import { recommended } from '../records/products'

/** Where each of the sample products stands in the shop, in their order. */
const SHELVES: [category: string, subCategory: string, group?: string, item?: string][] = [
  ['Deck', 'Ropes', 'Material', 'Polyester'],
  ['Provisions', 'Food', 'Storage', 'Frozen'],
  ['Safety', 'Clothing'],
  ['Engine', 'Oils'],
  ['Deck', 'Ladders'],
  ['Deck', 'Paint'],
  ['Provisions', 'Food', 'Storage', 'Fresh'],
  ['Engine', 'Filters'],
  ['Deck', 'Lamps'],
  ['Safety', 'Clothing'],
  ['Bridge', 'Charts'],
  ['Deck', 'Ropes', 'Material', 'Steel'],
]

const CHINESE: Record<string, string> = {
  ...{ Deck: '甲板', Provisions: '伙食', Safety: '安全', Engine: '机舱', Bridge: '驾驶台' },
  ...{ Ropes: '缆绳', Food: '食品', Clothing: '防护服', Oils: '油品', Ladders: '舷梯', Paint: '油漆' },
  ...{ Filters: '滤芯', Lamps: '灯具', Charts: '海图' },
  ...{ Material: '材质', Polyester: '涤纶', Steel: '钢', Storage: '储存', Frozen: '冷冻', Fresh: '新鲜' },
}

const nameOf = (name: string, isChinese: boolean) => (isChinese && CHINESE[name]) || name

const options = (names: (string | undefined)[], isChinese: boolean): FilterOption[] =>
  [...new Set(names)].flatMap((id) => (id ? [{ id, name: nameOf(id, isChinese) }] : []))

const shelfOf = (productId: string): readonly (string | undefined)[] =>
  SHELVES[recommended.findIndex(({ id }) => id === productId)] ?? []

/** The categories, of which the client then asks for the parts. */
const sectionIn = (isChinese: boolean): FilterSection => ({
  fieldType: 'FlowButtons',
  displayTitle: isChinese ? '类别' : 'Category',
  needDynamicFetch: true,
  buttonOptions: options(
    SHELVES.map(([category]) => category),
    isChinese,
  ),
})

export const shop = { sectionIn, shelfOf }

export const subCategories = (category: string | undefined, isChinese: boolean) =>
  options(
    SHELVES.filter(([own]) => own === category).map(([, subCategory]) => subCategory),
    isChinese,
  )

/** What the products of a sub-category differ in. */
export function specifications(subCategory: string | undefined, isChinese: boolean): SpecificationGroup[] {
  const within = SHELVES.filter(([, own]) => own === subCategory)
  return options(
    within.map(([, , group]) => group),
    isChinese,
  ).map(({ id, name }) => ({
    name,
    items: options(
      within.filter(([, , group]) => group === id).map(([, , , item]) => item),
      isChinese,
    ),
  }))
}
