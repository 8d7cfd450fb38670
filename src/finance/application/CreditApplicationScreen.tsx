/*
 * Opens the shared limit page with the settings of the fixed limit and adds nothing.
 */
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { FIXED_LIMIT } from './LimitRequest'
import { LimitRequestPage } from './LimitRequestPage'

/** Asks for a higher fixed limit. */
export default function CreditApplicationScreen({ navigation }: ScreenProps) {
  return <LimitRequestPage kind={FIXED_LIMIT} navigation={navigation} />
}
