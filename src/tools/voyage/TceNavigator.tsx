/*
 * Runs the voyage calculator: four pages share TceParams, and one of them is selected at a time.
 * While it is mounted, TceCalculate runs again whenever something it reads changes, whereas the
 * server is asked only after a pause and only for a finished voyage. Closing drops the ports and
 * the report, but not the typed inputs.
 */
import { autorun, comparer, reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { TceBunkerScreen } from './TceBunkerScreen'
import { TceCalculate } from './TceCalculate'
import { TceFreightScreen } from './TceFreightScreen'
import { TceBean, TceHasError, TceLacksBunkers, TceLacksPorts, TceMarkMissing, TceParams } from './TceParams'
import { TcePortStore } from './TcePortStore'
import { TceReportScreen } from './TceReportScreen'
import { TceTabs } from './TceTabs'
import { TceVoyageScreen } from './TceVoyageScreen'
import { loadBunkerPrices, voyageReport } from './voyageReport'

/**
 * Indexes into `pages` below and into the bar of tabs, so all three must keep the same order.
 */
const [VOYAGE, BUNKER, FREIGHT] = [0, 1, 2]

/** Milliseconds without a change before the server reckons again. */
const PAUSE = 600

/** Reckons while the calculator is open: at once what the phone can tell, and the rest when the user pauses. */
function useReckoning() {
  useEffect(() => {
    // Handed on as a function, so that a later call sees the false set on closing.
    let isOpen = true
    void loadBunkerPrices(() => isOpen)
    const stops = [
      autorun(TceCalculate),
      reaction(
        () => (TceHasError() ? undefined : TceBean(TceParams)),
        (voyage) => {
          // An unfinished voyage arrives here as undefined, so emptying a required input also
          // removes the report made before.
          if (voyage) void voyageReport.load(voyage)
          else voyageReport.clear()
        },
        { fireImmediately: true, equals: comparer.structural, delay: PAUSE },
      ),
    ]
    return () => {
      // The reactions stop before the stores are emptied, since losing the ports could set them
      // off again.
      isOpen = false
      for (const stop of stops) stop()
      voyageReport.clear()
      TcePortStore.clearData()
    }
  }, [])
}

/** Estimates what a voyage earns. */
export default observer(function TceNavigator({ navigation }: Pick<ScreenProps, 'navigation'>) {
  useReckoning()
  const [tab, setTab] = useState(VOYAGE)
  const select = (index: number) => {
    Keyboard.dismiss()
    setTab(index)
  }
  const complete = () => {
    // Ports first, then bunkers with the daily hire. What remains must be freight, because the
    // report offers this only while TceHasError holds.
    if (TceLacksPorts()) return navigation.navigate('TcePortListNav')
    const tab = TceLacksBunkers() ? BUNKER : FREIGHT
    TceMarkMissing(tab === BUNKER ? 'bunkers' : 'freight')
    select(tab)
  }
  const pages = [
    <TceVoyageScreen key="voyage" navigation={navigation} />,
    <TceBunkerScreen key="bunker" navigation={navigation} />,
    <TceFreightScreen key="freight" navigation={navigation} />,
    <TceReportScreen key="report" navigation={navigation} complete={complete} />,
  ]
  return (
    <>
      <HeaderBar title={translate('TceNavigator_commonheader_label')} navigation={navigation} />
      <TceTabs selected={tab} onSelect={select} />
      <KeptPages count={pages.length} selected={tab} render={(index) => pages[index]} />
    </>
  )
})
