export const onOtherTab = (key: string, run: () => unknown) =>
  window.addEventListener('storage', (event) => event.key === key && void run())
