import { type ComponentType, lazy } from 'react'
import { network } from '@/platform/network'

type ScreenModule = { default: ComponentType<never> }

const connected = () =>
  new Promise<void>((resolve) => {
    const stop = network.onChange((isConnected) => {
      if (!isConnected) return
      resolve()
      setTimeout(() => stop())
    })
  })

/** In a browser a screen's code may not come for want of a network: it is asked for again when there is one. */
const patiently = (load: () => Promise<ScreenModule>) => () =>
  load().catch(() => connected().then(load)) as Promise<{ default: ComponentType }>

/** Route names and the modules of their screens; a module loads when its screen is first opened. */
export function defineRoutes<Name extends string>(modules: Record<Name, () => Promise<ScreenModule>>) {
  const names = Object.keys(modules) as Name[]
  // The navigator gives every screen its own parameters, which this table cannot know.
  const screens = names.map((name) => [name, lazy(patiently(modules[name]))])
  return Object.fromEntries(screens) as Record<Name, ComponentType>
}
