import { isChinaChannel } from '@/common/device'
import { type Country, countryOfCode } from './countries'

/** Where most users have their phone number: forms begin with it. */
export const homeCountry = () => countryOfCode(isChinaChannel() ? 'CN' : 'SG') as Country
