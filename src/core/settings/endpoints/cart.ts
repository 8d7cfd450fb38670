// The cart, for products and services alike, with the currency and the port of its prices.

import { named, post, put, remove } from '@/core/settings/operations'

export const cart = named({
  getCartList: post('mall', 'cart/list'),
  addAllToCart: post('mall', 'cart/add-all'),
  deleteToCart: post('mall', 'cart/delete'),
  addToCart: post('general', 'shop/cart/add'),
  getShoppingCartList: put('general', 'shop/cart'),
  cartItem: remove('general', 'shop/cart/item/{id}'),
  syncSupplyCurrency: post('mall', 'currency/device'),
  lastDeliveryPort: post('mall', 'delivery-port/last'),
  recordDeliveryPort: post('mall', 'delivery-port/choose'),
})
