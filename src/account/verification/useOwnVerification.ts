import { useEffect } from 'react'
import { UserStore } from '../UserStore'

/** A human check that a screen brings about is forgotten when it closes: the screen below asks for its own. */
export function useOwnVerification() {
  useEffect(() => {
    const machineVerification = UserStore.machineVerification
    return () => UserStore.set({ machineVerification, machineVerificationData: undefined })
  }, [])
}
