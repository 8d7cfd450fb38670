/** A supplier with much on its pages. */
const site = { companyId: '2203850000000000102' }

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  AccountTerminationResultScreen: { success: true },
  FeedbackDetailScreen: { feedbackId: '2203850000000009003' },
  OpenPositionEdit: { id: '1871000000000000087' },
  EditSingleContactScreen: { index: 0 },
  AttachmentRenameScreen: { name: 'Bill of lading.pdf' },
  ProductServiceManagementScreen: { store_id: site.companyId },
  EditBusinessCoverScreen: { type: 'nationalities' },
  MeBuyOrSellOrderScreen: { isBuyOrder: true },
  OrderSummaryScreen: { Role: 'SS' },
  MyBusinessReviewScreen: {
    invitationId: '2203850000000007001',
    companyId: site.companyId,
    companyName: 'Tide Marine Supplies',
    companyLogoUrl: '',
  },
  StarReviewScreen: { companyId: site.companyId, companyName: 'Tide Marine Supplies' },
  // Reviews are known by the moment when they were written, which differs from run to run.
  MyReviewMessageDetailScreen: { messageId: 'none' },
  CompanyDetailsNew: site,
  AboutUsScreen: site,
  SupplierProductScreen: site,
  LicensesScreen: site,
  CompanyNewsScreen: site,
  ServiceRatingScreen: site,
  ContactUsScreen: site,
}
