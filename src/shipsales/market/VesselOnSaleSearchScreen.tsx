/*
 * Opens the page of vessels for sale in its search form, with a store that starts without any
 * narrowing.
 */
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { VesselsForSale } from './VesselsForSale'
import { VesselsPage } from './VesselsPage'

/** The same for whoever comes to search. */
export default function VesselOnSaleSearchScreen({ navigation }: ScreenProps) {
  // A store of its own, so typing here leaves other lists as they are.
  const [vessels] = useState(() => new VesselsForSale())
  return <VesselsPage isSearch navigation={navigation} vessels={vessels} />
}
