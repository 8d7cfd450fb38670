import { openAuthSessionAsync } from 'expo-web-browser'

/**
 * Shows the page on which an order is paid, and answers once the user has come back, by `returnAddress` or by closing
 * it. Whether it was paid is for the server to say. False when the page did not open.
 */
export async function openPayPal(page: string, returnAddress: string) {
  const address = `${page}${page.includes('?') ? '&' : '?'}return=${encodeURIComponent(returnAddress)}`
  const left = await openAuthSessionAsync(address, returnAddress).catch(() => undefined)
  return left !== undefined && left.type !== 'locked'
}
