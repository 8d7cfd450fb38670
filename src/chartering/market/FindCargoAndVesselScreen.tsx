import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Tabs } from '@/components/display/Tabs'
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { SortButtonBar } from '@/kit/lists/SortButtonBar'
import { FindCargoItem } from './FindCargoItem'
import { FindVesselItem } from './FindVesselItem'
import { MarketRows } from './MarketRows'
import { isCargo, wholeMarket } from './marketLists'

const TABS = ['lang_All', 'CH_cargo_name', 'CH_Vessel']

/** All that is on the market. */
export default observer(function FindCargoAndVesselScreen({ navigation }: ScreenProps) {
  const [lists] = useState(wholeMarket)
  const [selected, select] = useState(0)
  return (
    <>
      <HeaderBar title={translate('CH_Chartering')} navigation={navigation} />
      <PageContainer>
        <Tabs look="stacked" labels={TABS.map(translate)} selected={selected} onSelect={select} />
        <KeptPages
          count={lists.length}
          selected={selected}
          render={(index) => {
            const list = lists[index]
            return (
              list && (
                <>
                  <SortButtonBar order={list.order} />
                  <MarketRows list={list} navigation={navigation}>
                    {(row) => (isCargo(row) ? <FindCargoItem item={row} /> : <FindVesselItem item={row} />)}
                  </MarketRows>
                </>
              )
            )
          }}
        />
      </PageContainer>
    </>
  )
})
