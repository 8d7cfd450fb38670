/** A supplier with much on its pages. */
const site = { companyId: '2203850000000000102' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  CompanyDetailsNew: site,
  AboutUsScreen: site,
  SupplierProductScreen: site,
  LicensesScreen: site,
  CompanyNewsScreen: site,
  ServiceRatingScreen: site,
  ContactUsScreen: site,
}
