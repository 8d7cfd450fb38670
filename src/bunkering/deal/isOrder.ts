import { statusIn } from './statusIn'

/** An offer that was accepted, or its enquiry, whatever has come of it since. */
export const isOrder = ({ status }: { status?: string }) => ['U', 'A', 'V', 'Z'].includes(statusIn(status))
