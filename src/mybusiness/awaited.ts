/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    EditBasicInformation: undefined
    /** Of one invitation. */
    MyBusinessReviewScreen: {
      invitationId: string
      companyId: string
      companyName: string
      companyLogoUrl: string
    }
  }
}

export {}
