import { network } from '@/platform/network'

const connected = () =>
  new Promise<void>((resolve) => {
    const stop = network.onChange((isConnected) => {
      if (!isConnected) return
      resolve()
      setTimeout(() => stop())
    })
  })

/** In a browser, code may not come for want of a network: it is asked for again when there is one. */
export const patiently =
  <Module>(load: () => Promise<Module>) =>
  () =>
    load().catch(() => connected().then(load))
