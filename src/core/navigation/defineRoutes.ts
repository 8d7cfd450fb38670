import type { ComponentType } from 'react'
import { lazily } from '@/common/lazily'
import type { Load } from './fetchAhead'
import { type LinkRule, linkRules } from './linkRules'
import type { ScreenProps } from './NavigationService'
import { firstNames, routeIds } from './openScreens'
import { secondNames } from './secondNames'

type LoadScreen<Params> = () => Promise<{ default: ComponentType<ScreenProps<Params>> }>

type Modules<Routes> = { [Name in keyof Routes]: LoadScreen<Routes[Name]> }

type WithParams<Routes> = {
  [Name in keyof Routes]: [Routes[Name]] extends [undefined] ? never : Name
}[keyof Routes]

/** `id`, or `item.id` in a record. */
type Paths<Params> = { [Key in keyof Params & string]: Key | `${Key}.${string}` }[keyof Params & string]

type NamedRule = Extract<LinkRule, string>

type Links<Routes> = {
  [Name in WithParams<Routes>]: NamedRule | readonly Paths<NonNullable<Routes[Name]>>[]
} & { [Name in Exclude<keyof Routes, WithParams<Routes>>]?: NamedRule }

type Link<Routes> = {
  [Name in keyof Routes & string]: readonly [name: Name, params?: Extract<Routes[Name], object>]
}[keyof Routes & string]

interface Options<Routes> {
  /** What links may do: see `LinkRule`. Every screen that takes parameters says it. */
  links: Links<Routes>
  /**
   * The thing that a screen is for. Going to a screen that is open returns to it, as from a notification over it; for
   * another thing it opens a screen of its own. A link can lack any of the parameters.
   */
  ids?: { [Name in keyof Routes]?: (params: Partial<NonNullable<Routes[Name]>>) => string | undefined }
  /** Names that open one page, as those of the steps of a deal. Where it is open under one, the others lead back to it. */
  onePage?: readonly (keyof Routes & string)[]
  /** Names of screens that these do the work of. Links still use them, with the parameters of then. */
  secondNames?: Record<string, (given: Record<string, unknown>) => Link<Routes>>
}

/**
 * Begins the id of a form that is not about a record yet. Whoever opens it without parameters means that one, and not a record
 * whose form is open.
 */
export const NEW = 'new'

const loads: Record<string, Load | undefined> = {}

/** How the code of these screens loads. */
export const codeOf = (names: readonly string[]) => names.flatMap((name) => loads[name] ?? [])

/** The modules of a business's screens; each loads when its screen is first opened. */
export function defineRoutes<Routes extends object>(
  modules: Modules<Routes>,
  ...[options]: [WithParams<Routes>] extends [never]
    ? [options?: Options<Routes>]
    : [options: Options<Routes>]
) {
  for (const [name, rule] of Object.entries<LinkRule>(options?.links ?? {})) linkRules.set(name, rule)
  for (const [name, leadsTo] of Object.entries(options?.secondNames ?? {})) secondNames.set(name, leadsTo)
  const { onePage = [] } = options ?? {}
  for (const name of onePage) firstNames.set(name, onePage[0] ?? name)
  for (const [name, idOf] of Object.entries(options?.ids ?? {}) as [
    string,
    (params: object) => string | undefined,
  ][])
    routeIds[name] = ({ params = {} }) => {
      const id = idOf(params)
      // Without parameters, the one that is open is meant.
      const isNamed = Object.keys(params).length > 0 || String(id).startsWith(NEW)
      // Links may bring it as a number.
      return isNamed && id !== undefined ? String(id) : undefined
    }
  const names = Object.keys(modules) as (keyof Routes)[]
  // The navigator gives every screen its own parameters, which a common table cannot know.
  const load = (name: keyof Routes) => modules[name] as unknown as () => Promise<{ default: ComponentType }>
  const screens = names.map((name) => {
    const screen = lazily(load(name))
    loads[String(name)] = screen.fetch
    return [name, screen]
  })
  return Object.fromEntries(screens) as Record<keyof Routes, ComponentType>
}
