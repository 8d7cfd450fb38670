import { translate } from '@/i18n/translate'

/** A few values that requests say the same way in every language, by the keys of their texts. */
const choices = (labels: Record<string, string | undefined>) => ({
  options: () => Object.entries(labels).map(([value, label = value]) => ({ value, label: translate(label) })),
  nameOf(value = '') {
    const label = labels[value]
    return label ? translate(label) : value
  },
})

/** Where a flight can begin and end. */
export const placeKinds = choices({ Shore: 'MS_shore', Vessel: 'MS_vessel', Offshore: 'MS_offshore' })

/** The surveys that a class asks for in turn. */
export const surveyCategories = choices({
  Annual: 'MS_annual',
  Intermediate: 'MS_intermediate',
  Special: 'MS_special_renewal',
})

/** Of the class and flag surveys, the only ones that have them. */
export const hasSurveyCategory = (serviceCode?: string) => serviceCode === '3-F'
