import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import type { Address } from '../api/AddressApi'
import { AddressText } from './AddressText'
import { addressStore } from './addressStore'

export interface AddressListParams {
  /** Whoever opens the list to choose gets the address that is pressed. */
  onAddressSelect?(address: Address): void
}

/** The delivery addresses of the user. A press changes one, or chooses it. */
export default observer(function AddressListScreen({
  navigation,
  route,
}: ScreenProps<AddressListParams | undefined>) {
  const { onAddressSelect } = route.params ?? {}
  const { list, getAddressList } = addressStore
  useRefresh(getAddressList, onOpen, onSignIn)
  const press = (address: Address) => {
    if (!onAddressSelect) return navigation.navigate('AddressEditor', { addressId: address.addressId })
    // Until the list has moved away it can be pressed again.
    if (!navigation.isFocused()) return
    navigation.goBack()
    onAddressSelect(address)
  }
  return (
    <RecordPage
      title={translate('SS_address_list')}
      navigation={navigation}
      store={list}
      contentStyle={{ gap: 0, padding: 0, flexGrow: 1 }}
      foot={
        <ActionBar
          actions={[
            {
              title: translate('SS_add_address_button'),
              onPress: () => navigation.navigate('AddressEditor', { onAddressSelect }),
            },
          ]}
        />
      }
    >
      {(addresses) =>
        addresses.length ? (
          addresses.map((address) => (
            <RecordCard key={address.addressId} onPress={() => press(address)}>
              <AddressText address={address} />
            </RecordCard>
          ))
        ) : (
          <EmptyView text={translate('SS_address_empty')} />
        )
      }
    </RecordPage>
  )
})
