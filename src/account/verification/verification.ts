import type { MachineVerification } from '@/core/api/account'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { accountState } from '../accountState'

const modes: Record<string, 0 | 1 | 2 | undefined> = { normal: 0, auto: 1, slide: 2 }

/** A check is asked for, and has not been passed yet. */
export const isVerificationDue = () =>
  accountState.machineVerification !== 0 && !accountState.machineVerificationData

/** Lets a call through that a machine must not make; otherwise the check loads anew, and the user is asked for it. */
export function passesVerification() {
  if (!isVerificationDue()) return true
  Toast.fail(translate('lang_Please_verify_first'))
  accountState.reloadMachineVerificationCallBack?.()
  return false
}

export const verification = {
  setMachineVerification(mode = 'normal') {
    const machineVerification = modes[mode] ?? 0
    const isSame = machineVerification === accountState.machineVerification
    accountState.set({ machineVerification, machineVerificationData: undefined })
    if (isSame) accountState.reloadMachineVerificationCallBack?.()
  },

  setMachineVerificationData(passed: MachineVerification) {
    accountState.set({ machineVerificationData: passed })
  },

  clearVerificationData() {
    accountState.set({ machineVerificationData: undefined })
  },

  /** Nothing is asked for, until the server or a screen does so. */
  dropVerification() {
    accountState.set({ machineVerification: 0, machineVerificationData: undefined })
  },

  /** For a check that a screen brings about. Answers how to forget it: the screen below asks for its own. */
  ownVerification() {
    const { machineVerification } = accountState
    return () => accountState.set({ machineVerification, machineVerificationData: undefined })
  },

  /** Each open check says how it is loaded anew. Answers how to take that back when it closes. */
  addVerificationReload(reload: () => void) {
    accountState.set({ reloads: [...accountState.reloads, reload] })
    return () => accountState.set({ reloads: accountState.reloads.filter((other) => other !== reload) })
  },
}

/** The server takes each pass once: after a refusal the user needs a new one. */
export function renewVerification() {
  if (accountState.machineVerification === 0) return
  verification.clearVerificationData()
  accountState.reloadMachineVerificationCallBack?.()
}
