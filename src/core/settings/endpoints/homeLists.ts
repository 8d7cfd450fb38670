// The lists that the home screen leads to.

import { named, post } from '@/core/settings/operations'

export const homeLists = named({
  getShipSupplyProduct: post('general', 'home/ship-supply/products'),
  getShipSupplySupplier: post('general', 'home/ship-supply/suppliers'),
  getServiceMore: post('general', 'home/services'),
  getServiceProvider: post('general', 'home/services/providers'),
  getBunkeringSelling: post('general', 'home/bunkering/selling'),
  getBunkeringSupplier: post('general', 'home/bunkering/suppliers'),
  getCharteringCargo: post('general', 'home/chartering/cargoes'),
  getCharteringVessel: post('general', 'home/chartering/vessels'),
  getSupplierLocal: post('general', 'home/port-agency/local'),
  getSupplierSelling: post('general', 'home/port-agency/selling'),
  getShips: post('general', 'home/ship-sales/vessels'),
})
