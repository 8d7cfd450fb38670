import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { FindCargoItem } from './FindCargoItem'
import { MarketPage } from './MarketPage'
import { cargoFields } from './marketFilter'
import { openCargoes } from './marketLists'

/** The cargoes that wait for offers. */
export default observer(function FindCargoScreen({ navigation }: ScreenProps) {
  const [list] = useState(openCargoes)
  return (
    <MarketPage
      title={translate('CH_find_cargo_title')}
      navigation={navigation}
      list={list}
      fields={cargoFields(list)}
      foot={{ title: translate('CH_post_vessel'), onPress: () => navigation.navigate('PostVesselScreen') }}
    >
      {(cargo) => <FindCargoItem item={cargo} />}
    </MarketPage>
  )
})
