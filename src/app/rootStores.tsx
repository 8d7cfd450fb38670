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

/** The stores that live as long as the application and that every screen may ask for by name. */
export const rootStores = {
  userStore: UserStore,
  productDetailObs,
  homeListObs,
  snpDetailObs,
  conversationStore,
  contactStore,
  chatStore,
  homeScreenStoreNew: HomeStore,
  cashExchangeObservable,
  homeListObsNew,
  addressStore,
  premiumMatchScreenStore,
  enquiryListGuestStore,
  bunkeringPricesStore,
  VesselSaleStore,
  EditVesselSaleFormStore,
  mapStore,
  NotificationStore,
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
