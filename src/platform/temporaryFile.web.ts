import { randomUUID } from 'expo-crypto'

export const temporaryPath = () => randomUUID()
