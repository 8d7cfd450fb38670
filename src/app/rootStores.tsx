import { type ComponentType, createContext, useContext } from 'react'
import { UserStore } from '@/account'
import { enquiryListGuestStore } from '@/chartering'
import { chatStore, contactStore, conversationStore, NotificationStore } from '@/chat'
import { cashExchangeObservable } from '@/finance'
import { HomeStore } from '@/home'
import { addressStore, productDetailObs } from '@/mybusiness'
import { EditVesselSaleFormStore, snpDetailObs, VesselSaleStore } from '@/shipsales'
import { homeListObs, homeListObsNew, premiumMatchScreenStore } from '@/shipsupply'
import { bunkeringPricesStore } from '@/tools'
import { mapStore } from '@/vessels'

/**
 * The stores that live as long as the application and that every screen may ask for by name. Each is made when it
 * is first asked for.
 */
export const rootStores = {
  get userStore() {
    return UserStore
  },
  get productDetailObs() {
    return productDetailObs
  },
  get homeListObs() {
    return homeListObs
  },
  get snpDetailObs() {
    return snpDetailObs
  },
  get conversationStore() {
    return conversationStore
  },
  get contactStore() {
    return contactStore
  },
  get chatStore() {
    return chatStore
  },
  get homeScreenStoreNew() {
    return HomeStore
  },
  get cashExchangeObservable() {
    return cashExchangeObservable
  },
  get homeListObsNew() {
    return homeListObsNew
  },
  get addressStore() {
    return addressStore
  },
  get premiumMatchScreenStore() {
    return premiumMatchScreenStore
  },
  get enquiryListGuestStore() {
    return enquiryListGuestStore
  },
  get bunkeringPricesStore() {
    return bunkeringPricesStore
  },
  get VesselSaleStore() {
    return VesselSaleStore
  },
  get EditVesselSaleFormStore() {
    return EditVesselSaleFormStore
  },
  get mapStore() {
    return mapStore
  },
  get NotificationStore() {
    return NotificationStore
  },
}

const RootStores = createContext(rootStores)

export const useRootStores = () => useContext(RootStores)

export function withRootStores<Props extends object>(Component: ComponentType<Props>) {
  return (props: Props) => (
    <RootStores.Provider value={rootStores}>
      <Component {...props} />
    </RootStores.Provider>
  )
}
