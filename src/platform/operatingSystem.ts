import { brand, osVersion } from 'expo-device'
import { Platform } from 'react-native'

export const operatingSystem = { name: Platform.OS, version: osVersion ?? '' }

export const phoneBrand = brand ?? ''
