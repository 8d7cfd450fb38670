const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null

/** Texts that have a second one in Chinese, "hull" and "hullZh", come as one in the language of the call. */
export function inLanguage<Value>(value: Value, isChinese: boolean): Value {
  if (Array.isArray(value)) return value.map((each) => inLanguage(each, isChinese)) as Value
  if (!isRecord(value)) return value
  const entries = Object.entries(value).flatMap(([name, text]) =>
    name.endsWith('Zh')
      ? []
      : [[name, inLanguage((isChinese && Reflect.get(value, `${name}Zh`)) || text, isChinese)]],
  )
  return Object.fromEntries(entries)
}
