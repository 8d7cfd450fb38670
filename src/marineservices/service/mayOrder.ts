import { signedIn } from '@/account'

/** Whoever only asks for a price may stay a guest. */
export const mayOrder = async ({ isRfq }: { isRfq: boolean }) =>
  isRfq || (await signedIn({ showTouristEntry: false }))
