import { reaction, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { signedIn } from '@/account'
import { useEvent } from '@/common/useEvent'
import { ActionBar } from '@/components/buttons/ActionBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { type Address, AddressApi } from '../api/AddressApi'
import { AddressText } from './AddressText'
import { addressStore } from './addressStore'

interface AddressChoiceProps {
  chosenId?: string
  onChoice(address: Address): void
}

const AddressChoice = observer(function AddressChoice({ chosenId, onChoice }: AddressChoiceProps) {
  const choose = useEvent(onChoice)
  useEffect(
    () =>
      reaction(
        () => addressStore.saved,
        (address) => address && choose(address),
      ),
    [],
  )
  return (
    <>
      <ScrollView style={styles.list} accessibilityRole="radiogroup">
        <LoadState store={addressStore.list}>
          {(addresses) =>
            addresses.length ? (
              addresses.map((address) => (
                <CheckBox
                  key={address.addressId}
                  kind="radio"
                  accessibilityLabel={address.address}
                  checked={address.addressId === chosenId}
                  style={styles.row}
                  onPress={() => onChoice(address)}
                >
                  <AddressText address={address} />
                </CheckBox>
              ))
            ) : (
              <View style={styles.empty}>
                <EmptyView text={translate('SS_address_empty')} />
              </View>
            )
          }
        </LoadState>
      </ScrollView>
      <ActionBar
        actions={[
          {
            title: translate('SS_add_address_button'),
            onPress: () => NavigationService.navigate('AddressEditor'),
          },
        ]}
      />
    </>
  )
})

/** One of the user's delivery addresses, or a new one. Answers nothing when none is chosen. Guests sign in first. */
export async function chooseAddress(chosenId?: string) {
  if (!(await signedIn())) return undefined
  void addressStore.getAddressList()
  return new Promise<Address | undefined>((resolve) => {
    let chosen: Address | undefined
    openSheet(
      (close) => (
        <AddressChoice
          chosenId={chosenId}
          onChoice={(address) => {
            chosen = address
            close()
          }}
        />
      ),
      { title: translate('SS_address_list'), onClose: () => resolve(chosen) },
    )
  })
}

/** The address with which forms begin, where the user has set one. */
export async function defaultAddress() {
  if (!currentUser.isLogin) return undefined
  await addressStore.getAddressList()
  return addressStore.defaultAddress
}

/** For a form that outlives the application: its address may have been changed or deleted since. */
export async function findSavedAgain(form: { address: string; saved?: Address }, id?: string) {
  if (!id) return
  const { data } = await AddressApi.getAddressList()
  const saved = data?.find(({ addressId }) => addressId === id)
  if (!form.saved && form.address === saved?.address) runInAction(() => (form.saved = saved))
}

const styles = StyleSheet.create({
  list: { flexShrink: 1 },
  row: {
    paddingHorizontal: AppDimens.margin,
    paddingVertical: AppDimens.space_small,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  empty: { height: 260 },
})
