import Constants from 'expo-constants'

/** A browser does not tell. */
export const phoneModel = ''

export const applicationVersion = Constants.expoConfig?.version ?? ''
