/** Texts to choose from. Their codes keep the letters and digits only. */
export const optionsOf = (labels: readonly string[]) =>
  labels.map((label, value) => ({ code: label.replace(/[^a-z\d]/gi, ''), value, label }))
