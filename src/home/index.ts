/*
 * Gathers what other modules use of the home feature, and loads the release alert lazily.
 */
import { lazy } from 'react'
import { patiently } from '@/common/patiently'

export { getLines, openTask, setLinesAtHome } from './businesses'
export { HomeStore } from './HomeStore'
export * from './notices'
export { restoreHome } from './restoreHome'
export { AppDownloadModule } from './start/AppDownloadModule'
export { askForRelease, installsReleases } from './start/release'

/** Its frame comes after the first screen. */
export const ReleaseAlert = lazy(
  patiently(async () => {
    // The component is a named export, while lazy expects it under default.
    const module = await import('./start/ReleaseAlert')
    return { default: module.ReleaseAlert }
  }),
)
