/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    CompanyDetailsNew: { companyId: string }
    SendInviteScreen: {
      Role: string
      subRole: string
      selectedItem: Record<string, unknown>
      callBack(): void
    }
  }
}

export {}
