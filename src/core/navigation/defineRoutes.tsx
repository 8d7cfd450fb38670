import { type ComponentType, lazy } from 'react'

type ScreenModule = { default: ComponentType<never> }

/** Route names and the modules of their screens; a module loads when its screen is first opened. */
export function defineRoutes<Name extends string>(modules: Record<Name, () => Promise<ScreenModule>>) {
  const names = Object.keys(modules) as Name[]
  // The navigator gives every screen its own parameters, which this table cannot know.
  const screens = names.map((name) => [
    name,
    lazy(modules[name] as () => Promise<{ default: ComponentType }>),
  ])
  return Object.fromEntries(screens) as Record<Name, ComponentType>
}
