import { createContext } from 'react'

/** For what grows where it is read: the list around it does not follow its end any more. */
export const StayHere = createContext(() => {})
