type Fields = Record<string, unknown>

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    CompanyDetailsNew: { companyId: string }
    SendInviteScreen: { Role: string; subRole: string; selectedItem: Fields; callBack(): void }
  }
}

export {}
