import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { CrewTexts } from '../CrewTexts'

/** Agencies name the pay themselves. An owner cannot ask for a rank whose pay nobody has told. */
export const tellNoPay = (rank: string) =>
  Toast.info(translate('Crew_Manning_No_Salary').replace('{}', CrewTexts.rank(rank)))
