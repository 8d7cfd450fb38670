import { nativeApplicationVersion } from 'expo-application'
import Constants from 'expo-constants'
import { modelName } from 'expo-device'

/** The name the phone is sold under. */
export const phoneModel = modelName ?? ''

export const applicationVersion = nativeApplicationVersion ?? Constants.expoConfig?.version ?? ''
