/** On a phone's keyboard the return key begins a new line. */
export const isSendKey = (_event: unknown) => false
