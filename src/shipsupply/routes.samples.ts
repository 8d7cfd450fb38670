/** A supplier of provisions, and what it sells. */
const storeId = '2203850000000000703'

/** A list of the ship, for which two stores have made offers. */
const request = { id: '418383000000007018' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  // It comes in sizes and colours, of which some are sold out.
  ShipSupplyProductDetailScreen: { id: '1860000000000000244' },
  productDetailNew: { product_id: '1875000000000000001' },
  SupplierStoreDetailScreen: { storeId },
  SupplierStoreProductListScreen: { storeId },
  SupplierStoreAboutStoreScreen: { storeId },
  RFQDetailsScreen: request,
  RequestForQuotationScreen: request,
}
