/** What a build is told when it is made. Secrets come from here too, never from the repository. */
const built = {
  ENV: process.env.EXPO_PUBLIC_ENV,
  CLIENT: process.env.EXPO_PUBLIC_CLIENT,
  SERVER: process.env.EXPO_PUBLIC_SERVER,
}

export const ENV = built.ENV || 'dev'

/** The client channel, which every request names. */
export const CLIENT = built.CLIENT || 'HRB-APP'

/** Where the services of the default environment listen. */
export const LOCAL_SERVER = built.SERVER || 'http://localhost:4000'

/** Services that take the environment by name know production as "prod". */
export const environmentName = ENV === 'pro' || ENV === 'proch' ? 'prod' : ENV
