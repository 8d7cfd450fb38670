/** What the operator's review of names and pictures refuses. */
export const isUnwanted = (text = '') => /\b(casino|scam)\b/i.test(text)
