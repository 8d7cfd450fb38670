import type { ScreenProps } from '@/core/navigation/NavigationService'
import { TEMPORARY_LIMIT } from './LimitRequest'
import { LimitRequestPage } from './LimitRequestPage'

/** Asks for more credit for a while, as for an order that the limit does not cover. */
export default function TemporaryCreditIncreaseScreen({ navigation }: ScreenProps) {
  return <LimitRequestPage kind={TEMPORARY_LIMIT} navigation={navigation} />
}
