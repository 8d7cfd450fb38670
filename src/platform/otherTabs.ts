/** Runs when another tab has written the value of a key. A phone has none. */
export const onOtherTab = (_key: string, _run: () => unknown) => {}
