import type { UpdatePackage } from './updates'

/** A browser gets the newest version with the page: there is never one to install. */
export const updates = {
  runningPackage: (): UpdatePackage | undefined => undefined,
  isReachable: async () => false,
  check: async (): Promise<UpdatePackage | undefined> => undefined,
  install: async (_onProgress: (fraction: number) => void, _mayRestart: () => boolean) => {},
}
