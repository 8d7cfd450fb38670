import { createContext, use } from 'react'

/** Says so to all that a page draws, where something hides it. */
export const Shown = createContext(true)
/** false in a page that another one hides, however deep it is nested. */
export const useIsShown = () => use(Shown)
