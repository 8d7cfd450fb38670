import { type ComponentType, lazy } from 'react'
import { patiently } from '@/common/patiently'
import type { AwaitedRoutes } from './awaitedRoutes'
import { closedToLinks } from './closedToLinks'
import type { ScreenProps } from './NavigationService'
import { routeIds } from './openScreens'

type LoadScreen<Params> = () => Promise<{ default: ComponentType<ScreenProps<Params>> }>

type Modules<Routes> = {
  [Name in keyof Routes]: Name extends keyof AwaitedRoutes
    ? 'It is here now: take it out of awaitedRoutes.ts'
    : LoadScreen<Routes[Name]>
}

interface Options<Routes> {
  /** No link opens these: they may only follow a check (a password, a code, a payment), or are the sign-in. */
  closed?: (keyof Routes & string)[]
  /**
   * The thing that a screen is for. Going to a screen that is open returns to it, as from a notification over it; for
   * another thing it opens a screen of its own. A link can lack any of the parameters.
   */
  ids?: { [Name in keyof Routes]?: (params: Partial<NonNullable<Routes[Name]>>) => string | undefined }
}

/** The modules of a business's screens; each loads when its screen is first opened. */
export function defineRoutes<Routes extends object>(
  modules: Modules<Routes>,
  { closed = [], ids = {} }: Options<Routes> = {},
) {
  for (const name of closed) closedToLinks.add(name)
  // Without parameters, the one that is open is meant.
  for (const [name, idOf] of Object.entries(ids) as [string, (params: object) => string | undefined][])
    routeIds[name] = ({ params = {} }) => (Object.keys(params).length ? idOf(params) : undefined)
  const names = Object.keys(modules) as (keyof Routes)[]
  // The navigator gives every screen its own parameters, which a common table cannot know.
  const load = (name: keyof Routes) => modules[name] as unknown as () => Promise<{ default: ComponentType }>
  const screens = names.map((name) => [name, lazy(patiently(load(name)))])
  return Object.fromEntries(screens) as Record<keyof Routes, ComponentType>
}
