import { patiently } from '@/common/patiently'

const loadLine = patiently(() => import('./line/LedraStore'))

/** Opens the company's credit line, or the way to one. */
export const routeCredit = async () => (await loadLine()).LedraStore.routeCredit()
