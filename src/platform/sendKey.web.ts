/** Enter sends, except where it picks a word of a Chinese keyboard, with Shift, and on the glass of a phone. */
export function isSendKey({ nativeEvent }: { nativeEvent: unknown }) {
  const { key, shiftKey, isComposing, keyCode } = nativeEvent as KeyboardEvent
  const isPicking = isComposing || keyCode === 229
  return key === 'Enter' && !shiftKey && !isPicking && window.matchMedia('(pointer: fine)').matches
}
