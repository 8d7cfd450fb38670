/** A mobile number of mainland China, as it is typed after "+86". */
export const isMainlandNumber = (text: string) => /^1[3-9]\d{9}$/.test(text)
