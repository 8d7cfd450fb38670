const LOOK_EVERY = 300

/** The page opens in a window of its own. Other sites' windows tell nothing but that they have closed. */
export async function openPayPal(page: string, _returnAddress: string) {
  const opened = window.open(page, 'payPal', 'popup,width=480,height=720')
  if (!opened) return false
  await new Promise<void>((resolve) => {
    const look = setInterval(() => {
      if (!opened.closed) return
      clearInterval(look)
      resolve()
    }, LOOK_EVERY)
  })
  return true
}
