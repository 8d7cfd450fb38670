import { type FilterOption, type FilterSection, listsApi } from '@/core/api/lists'
import { translate } from '@/i18n/translate'

const SUB_CATEGORY = 'sub_category'

const isSubCategory = ({ fieldTag }: FilterSection) => fieldTag === SUB_CATEGORY

/** Whether a press on a chip of this section decides which sections follow. */
export const leadsOn = ({ needDynamicFetch, isLastLevel }: FilterSection) =>
  Boolean(needDynamicFetch && !isLastLevel)

/** Whether one section has come by a choice in the other. */
export const isBelow = (one: FilterSection, other: FilterSection) =>
  Boolean(one.isLastLevel) || (isSubCategory(one) && !isSubCategory(other))

/** A category is narrowed by its sub-categories, and these by what their products differ in. */
export async function finerSections(section: FilterSection, { id }: FilterOption): Promise<FilterSection[]> {
  const chips = { fieldType: 'FlowButtons', needDynamicFetch: true }
  if (isSubCategory(section)) {
    const { data } = await listsApi.getSpecifications(id)
    return (data ?? []).map(({ name, items: buttonOptions }) => ({
      ...chips,
      displayTitle: name,
      fieldTag: name,
      buttonOptions,
      isLastLevel: true,
      multiSelectable: true,
    }))
  }
  const { data } = await listsApi.getSubCategories(id)
  if (!data?.length) return []
  return [{ ...chips, displayTitle: translate('Sub_Category'), fieldTag: SUB_CATEGORY, buttonOptions: data }]
}
