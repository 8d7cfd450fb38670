import { type ComponentType, lazy } from 'react'
import { patiently } from '@/common/patiently'
import type { AwaitedRoutes } from './awaitedRoutes'
import { closedToLinks } from './closedToLinks'
import type { ScreenProps } from './NavigationService'

type LoadScreen<Params> = () => Promise<{ default: ComponentType<ScreenProps<Params>> }>

type Modules<Routes> = {
  [Name in keyof Routes]: Name extends keyof AwaitedRoutes
    ? 'It is here now: take it out of awaitedRoutes.ts'
    : LoadScreen<Routes[Name]>
}

/**
 * The modules of a business's screens; each loads when its screen is first opened. No link opens the `closed` ones:
 * those that may only follow a check (a password, a code, a payment), and the sign-in.
 */
export function defineRoutes<Routes extends object>(
  modules: Modules<Routes>,
  { closed = [] }: { closed?: (keyof Routes & string)[] } = {},
) {
  for (const name of closed) closedToLinks.add(name)
  const names = Object.keys(modules) as (keyof Routes)[]
  // The navigator gives every screen its own parameters, which a common table cannot know.
  const load = (name: keyof Routes) => modules[name] as unknown as () => Promise<{ default: ComponentType }>
  const screens = names.map((name) => [name, lazy(patiently(load(name)))])
  return Object.fromEntries(screens) as Record<keyof Routes, ComponentType>
}
