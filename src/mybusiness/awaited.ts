/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    GetToKnowUs: undefined
    SecuritySettingScreen: undefined
    Setting: undefined
    TermsAndAgreements: undefined
  }
}

export {}
