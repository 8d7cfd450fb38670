/*
 * Copies text to the system clipboard; callers get a promise.
 */
import * as Clipboard from 'expo-clipboard'

export const copyText = (text: string) => Clipboard.setStringAsync(text)
