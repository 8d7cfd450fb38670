import { AppStorage } from '@/common/AppStorage'
import { serverTime } from '@/core/session/serverTime'
import { ownKey } from '@/core/user/ownKey'

/** A review takes days. Nobody tells the phone when it comes to nothing. */
const A_MONTH = 30 * 86_400_000

const key = () => ownKey('CompanyToJoin')

interface Asked {
  name: string
  time: number
}

/** Which company the user has asked to join, as far as this phone knows. */
export async function companyToJoin() {
  const [asked] = await AppStorage.loadHistoryData<Asked>(key())
  return asked && serverTime() - asked.time < A_MONTH ? asked.name : undefined
}

export const noteJoin = (name: string) => AppStorage.saveToStorage([{ name, time: serverTime() }], key())
