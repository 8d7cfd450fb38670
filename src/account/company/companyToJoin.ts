import { serverTime } from '@/core/session/serverTime'
import { loadValue, saveValue } from '@/core/storage/stored'
import { ownKey } from '@/core/user/ownKey'

const NAME = 'CompanyToJoin'
/** A review takes days. Nobody tells the phone when it comes to nothing. */
const A_MONTH = 30 * 86_400_000

interface Asked {
  name: string
  time: number
}

/** Which company the user has asked to join, as far as this phone knows. */
export async function companyToJoin() {
  const asked = await loadValue<Asked>(ownKey(NAME))
  return asked && serverTime() - asked.time < A_MONTH ? asked.name : undefined
}

export const noteJoin = (name: string) => saveValue(ownKey(NAME), { name, time: serverTime() })
