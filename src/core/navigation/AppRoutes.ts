/** All screens, with the parameters that each takes. Every `routes.ts` adds its own. */
// biome-ignore lint/suspicious/noEmptyInterface: the businesses fill it
export interface AppRoutes {}

/** As `AppRoutes` takes them: a name belongs to one business, and does not compile in a second one. */
export type Owned<Routes> = { [Name in keyof Routes]: { params: Routes[Name]; owner: Routes } }

type Routes = { [Name in keyof AppRoutes]: AppRoutes[Name]['params'] }

export type RouteName = keyof Routes

export type RouteParams<Name extends RouteName> = Routes[Name]

/** What a call gives besides the name: parameters that may be undefined may be left out. */
export type RouteArguments<Name extends RouteName> = undefined extends Routes[Name]
  ? [params?: Routes[Name]]
  : [params: Routes[Name]]

/** The routes that open with these parameters; without any, those that need none. For tables of routes. */
export type RouteFor<Params = undefined> = {
  [Name in RouteName]: Params extends Routes[Name] ? Name : never
}[RouteName]

/** A name and its parameters, for tables and answers: `NavigationService.open(link)`. */
export type RouteLink = { [Name in RouteName]: readonly [name: Name, ...RouteArguments<Name>] }[RouteName]

/** The same as a record. */
export type RouteToOpen = {
  [Name in RouteName]: undefined extends Routes[Name]
    ? { routeName: Name; params?: Routes[Name] }
    : { routeName: Name; params: Routes[Name] }
}[RouteName]
