import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Tabs } from '@/components/display/Tabs'
import { AppDimens } from '@/components/look/AppDimens'
import { NavigationService } from '@/core/navigation/NavigationService'
import { BusinessType } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { FindCargoItem } from '../market/FindCargoItem'
import { FindVesselItem } from '../market/FindVesselItem'
import type { CharteringHomeStore } from './CharteringHomeStore'

/** The newest cargoes and vessels, first those of the other side. A kind without any has no tab. */
export const NewOnMarket = observer(function NewOnMarket({ store }: { store: CharteringHomeStore }) {
  const [chosen, choose] = useState(0)
  const { data: cargoes = [] } = store.cargoes
  const { data: vessels = [] } = store.vessels
  const kinds = [
    cargoes.length > 0 && {
      title: 'CH_recommand_cargo',
      rows: cargoes.map((cargo) => <FindCargoItem key={cargo.enquiryId} item={cargo} />),
      all: () => NavigationService.navigate('FindCargo'),
    },
    vessels.length > 0 && {
      title: 'CH_recommand_vessel',
      rows: vessels.map((vessel) => <FindVesselItem key={vessel.id} item={vessel} />),
      all: () => NavigationService.navigate('FindVessel'),
    },
  ].filter((kind) => kind !== false)
  if (currentUser.userInformation.bizType === BusinessType.CargoOwner.code) kinds.reverse()
  const shown = kinds[chosen] ?? kinds[0]
  if (!shown) return null
  return (
    <>
      <Tabs
        look="stacked"
        labels={kinds.map(({ title }) => translate(title))}
        selected={kinds.indexOf(shown)}
        onSelect={choose}
        style={styles.tabs}
      />
      {shown.rows}
      <View style={styles.more}>
        <Button theme="SECONDARY_BUTTON" title={translate('lang_View_More')} onPress={shown.all} />
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  tabs: { marginTop: AppDimens.space_small },
  more: { padding: AppDimens.space_small },
})
