import { observer } from 'mobx-react-lite'
import { ActionBar } from '@/components/buttons/ActionBar'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { AddressText } from './AddressText'
import { addressStore } from './addressStore'

/** The delivery addresses of the user. A press changes one. */
export default observer(function AddressListScreen({ navigation }: ScreenProps) {
  const { list, getAddressList } = addressStore
  useRefresh(getAddressList, onOpen)
  const edit = (addressId?: string) => navigation.navigate('AddressEditor', { addressId })
  return (
    <RecordPage
      title={translate('SS_address_list')}
      navigation={navigation}
      store={list}
      contentStyle={{ gap: 0, padding: 0, flexGrow: 1 }}
      foot={<ActionBar actions={[{ title: translate('SS_add_address_button'), onPress: () => edit() }]} />}
    >
      {(addresses) =>
        addresses.length ? (
          addresses.map((address) => (
            <RecordCard key={address.addressId} onPress={() => edit(address.addressId)}>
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
