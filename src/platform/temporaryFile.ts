import { randomUUID } from 'expo-crypto'
import { File, Paths } from 'expo-file-system'

/** A path for one new file in the folder that the system may empty. */
export const temporaryPath = () => new File(Paths.cache, randomUUID()).uri
