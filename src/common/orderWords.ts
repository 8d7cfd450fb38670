const BUNKER_STATUS_KEYS: Record<string, string> = {
  O: 'BU_New_Orders',
  Q: 'MS_quoted',
  U: 'MS_unpaid',
  A: 'BU_Confirmed_Orders',
  V: 'BU_Delivered_Orders',
  X: 'BU_expired',
  E: 'BU_expired',
  Z: 'BU_Closed',
}

/** The key of the text, not the text: callers compare it. */
export const bunkerStatus = (status?: string | null) => BUNKER_STATUS_KEYS[(status ?? '').toUpperCase()] ?? ''
