import { type ComponentType, lazy } from 'react'
import { patiently } from '@/common/patiently'

type ScreenModule = { default: ComponentType<never> }

/** Route names and the modules of their screens; a module loads when its screen is first opened. */
export function defineRoutes<Name extends string>(modules: Record<Name, () => Promise<ScreenModule>>) {
  const names = Object.keys(modules) as Name[]
  // The navigator gives every screen its own parameters, which this table cannot know.
  const load = (name: Name) => modules[name] as () => Promise<{ default: ComponentType }>
  const screens = names.map((name) => [name, lazy(patiently(load(name)))])
  return Object.fromEntries(screens) as Record<Name, ComponentType>
}
