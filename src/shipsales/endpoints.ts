// Vessels for sale and vessels wanted.

export const getSNPDataForType = 'ship-sales/list'
export const getSNPDetail = 'ship-sales/vessel'
export const getSNPSellDetail = 'ship-sales/sale'
export const getSNPPurchaseDetail = 'ship-sales/purchase'
export const getSellList = 'ship-sales/sales/mine'
export const getPurchaseList = 'ship-sales/purchases/mine'
export const addSale = 'ship-sales/sale/save'
export const addPurchase = 'ship-sales/purchase/save'
export const snpWithDraw = 'ship-sales/sale/withdraw'
export const snpWithDrawPurchase = 'ship-sales/purchase/withdraw'
export const snpContactPerson = 'ship-sales/contact'
export const vesselTypeList = 'ship-sales/vessel-types'
