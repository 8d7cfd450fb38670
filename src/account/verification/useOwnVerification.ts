import { useEffect } from 'react'
import { UserStore } from '../UserStore'

/** A human check that a screen brings about is forgotten when it closes. */
export const useOwnVerification = () => useEffect(UserStore.ownVerification, [])
