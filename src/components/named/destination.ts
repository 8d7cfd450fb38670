/** Where a press leads. */
export interface Destination {
  navi?: { navigate(routeName: string, params?: object): void }
  router?: string
  routerParam?: object
}

/** Nothing where there is no way. */
export const wayTo = ({ navi, router, routerParam }: Destination) =>
  navi && router ? () => navi.navigate(router, routerParam) : undefined
