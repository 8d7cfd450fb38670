// The cart, for products and services alike, with the currency and the port of its prices.

export const getCartList = 'cart/list'
export const addAllToCart = 'cart/add-all'
export const deleteToCart = 'cart/delete'
export const addToCart = 'shop/cart/add'
export const getShoppingCartList = 'shop/cart'
export const cartItem = 'shop/cart/item'
export const syncSupplyCurrency = 'currency/device'
export const lastDeliveryPort = 'delivery-port/last'
export const recordDeliveryPort = 'delivery-port/choose'
