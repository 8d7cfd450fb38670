/*
 * Keeps one store of vessels for sale for as long as the screen lives, and hands it to the page
 * that draws it.
 */
import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { VesselsForSale, type VesselsParams } from './VesselsForSale'
import { VesselsPage } from './VesselsPage'

/** All vessels for sale. */
export default observer(function VesselOnSaleScreen({
  navigation,
  route: { params },
}: ScreenProps<VesselsParams | undefined>) {
  const [vessels] = useState(() => new VesselsForSale(params))
  // Whoever leads here again means others of them.
  useLayoutEffect(() => {
    // Types without a keyword, as in `{ vesselTypes: ['TANKER'] }`, also empty the search.
    if (params) vessels.begin(params)
  }, [params, vessels])
  return <VesselsPage navigation={navigation} vessels={vessels} />
})
