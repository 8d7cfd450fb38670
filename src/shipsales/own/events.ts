// What the user has written was sent.
export const EVENT_SNP_SELL_RELOAD = 'snpSellReload'
export const EVENT_SNP_PURCHASE_RELOAD = 'snpPurchaseReload'
