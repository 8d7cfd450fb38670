import { TimedOverlay } from './LogoToast'

/** A change was saved: before another page takes the place of its form. */
export const SuccessToast = new TimedOverlay()
