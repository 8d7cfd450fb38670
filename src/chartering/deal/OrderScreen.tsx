import type { ScreenProps } from '@/core/navigation/NavigationService'
import DealScreen, { type DealParams } from './DealScreen'

/** The steps of a deal that only its owner takes. */
export default (props: ScreenProps<DealParams>) => <DealScreen {...props} isOrder />
