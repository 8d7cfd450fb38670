import { loadValue, saveValue } from '@/core/storage/stored'
import { protectedStore } from '@/platform/protectedStore'
import { accountState } from '../accountState'

const KEY = 'AccountHistory'
const MOST = 5

function keep(accountHistory: string[]) {
  accountState.set({ accountHistory })
  return saveValue(KEY, accountHistory, protectedStore)
}

/**
 * Who has signed in on this phone: e-mail addresses and mobile numbers, to spare the typing. They outlast a
 * sign-out, so the user can take each of them off the list.
 */
export const accountHistory = {
  async getAccounHistory() {
    const stored = await loadValue<string[]>(KEY, protectedStore)
    accountState.set({ accountHistory: Array.isArray(stored) ? stored : [] })
  },

  showAccountHistory(showHistory: boolean) {
    accountState.set({ showHistory })
  },

  saveAccoutHistory: (identifier: string) =>
    keep([identifier, ...accountState.accountHistory.filter((other) => other !== identifier)].slice(0, MOST)),

  removeFromAccountHistory: (identifier: string) =>
    keep(accountState.accountHistory.filter((other) => other !== identifier)),
}
