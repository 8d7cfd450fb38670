import { defineRoutes, NEW } from '@/core/navigation/defineRoutes'
import type { ProductParams } from './catalogue/EditServiceScreen'
import type { CategorySelectParams } from './catalogue/ProductCategorySelectScreen'
import type { BusinessCoverParams } from './coverage/EditBusinessCoverScreen'
import type { FeedbackDetailParams } from './feedback/FeedbackDetailScreen'
import type { CatalogueParams } from './items/CompanyItems'
import type { BuyOrSellParams } from './orders/MeBuyOrSellOrderScreen'
import type { BusinessReviewParams } from './orders/MyBusinessReviewScreen'
import type { OrderSummaryParams } from './orders/OrderSummaryScreen'
import type { OpenPositionParams } from './positions/OpenPositionEdit'
import type { RenameParams } from './profile/AttachmentRenameScreen'
import type { ContactParams } from './profile/details/EditSingleContactScreen'
import type { NewsParams } from './profile/news/AddNewsScreen'
import type { PartnerParams } from './reviews/AddBusinessPartner'
import type { ReviewMessageParams } from './reviews/MyReviewMessageDetailScreen'
import type { ReviewParams } from './reviews/ReviewScreen'
import type { StarReviewParams } from './reviews/StarReview'
import type { TerminationParams } from './settings/AccountTerminationResultScreen'
import { companyAt, type SiteParams } from './site/companyAt'

interface MyBusinessRoutes {
  // The pages of a company, as its visitors read them.
  CompanyDetailsNew: SiteParams | undefined
  AboutUsScreen: SiteParams | undefined
  SupplierProductScreen: SiteParams | undefined
  LicensesScreen: SiteParams | undefined
  CompanyNewsScreen: SiteParams | undefined
  ServiceRatingScreen: SiteParams | undefined
  WriteRatingScreen: undefined
  ContactUsScreen: SiteParams | undefined

  // What the user and the company buy and sell.
  MeBuyOrSellOrderScreen: BuyOrSellParams | undefined
  OrderSummaryScreen: OrderSummaryParams | undefined
  MyBusinessReviewScreen: BusinessReviewParams

  // The user's own company.
  BasicInformationScreen: undefined
  ReviewScreen: ReviewParams | undefined
  StarReviewScreen: StarReviewParams | undefined
  AddBusinessPartner: PartnerParams | undefined
  MyReviewMessageScreen: undefined
  MyReviewMessageDetailScreen: ReviewMessageParams

  // Where the company's ships are free.
  OpenPositionListScreen: undefined
  OpenPositionEdit: OpenPositionParams
  MyFleetListScreen: undefined

  // What the company keeps on its pages.
  CompanyProfileMenuScreen: undefined
  EditBasicInformation: undefined
  EditContactInfoScreen: undefined
  EditSingleContactScreen: ContactParams
  EditLicensesScreen: undefined
  AttachmentRenameScreen: RenameParams | undefined
  AddCompanyLicense: undefined
  BannerAndIntroductionScreen: undefined
  UploadBannerScreen: undefined
  EditCompanyNewsScreen: undefined
  AddNewsScreen: NewsParams | undefined
  ProductServiceManagementScreen: CatalogueParams | undefined
  EditServiceScreen: ProductParams | undefined
  ProductCategorySelectScreen: CategorySelectParams | undefined
  BusinessCoverageScreen: undefined
  EditBusinessCoverScreen: BusinessCoverParams
  portCoverage: undefined
  AddPortCoverageScreen: undefined
  GTCManagementScreen: undefined
  AddGTCScreen: undefined

  // The user's own settings, and what the operator says of itself.
  Setting: undefined
  SubscriptionScreen: undefined
  SecuritySettingScreen: undefined
  AccountWriteOffTermsScreen: undefined
  AccountTerminationResultScreen: TerminationParams
  GetToKnowUs: undefined
  DoBusinessScreen: undefined
  ConnectWithUsScreen: undefined
  TermsAndAgreements: undefined
  FeedbackListScreen: undefined
  FeedbackDetailScreen: FeedbackDetailParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<MyBusinessRoutes> {}
}

export const MyBusinessRouters = defineRoutes<MyBusinessRoutes>(
  {
    CompanyDetailsNew: () => import('./site/CompanyDetailsNew'),
    AboutUsScreen: () => import('./site/AboutUsScreen'),
    SupplierProductScreen: () => import('./site/SupplierProductScreen'),
    LicensesScreen: () => import('./site/LicensesScreen'),
    CompanyNewsScreen: () => import('./site/CompanyNewsScreen'),
    ServiceRatingScreen: () => import('./site/ServiceRatingScreen'),
    WriteRatingScreen: () => import('./site/WriteRatingScreen'),
    ContactUsScreen: () => import('./site/ContactUsScreen'),
    MeBuyOrSellOrderScreen: () => import('./orders/MeBuyOrSellOrderScreen'),
    OrderSummaryScreen: () => import('./orders/OrderSummaryScreen'),
    MyBusinessReviewScreen: () => import('./orders/MyBusinessReviewScreen'),
    BasicInformationScreen: () => import('./site/BasicInformationScreen'),
    ReviewScreen: () => import('./reviews/ReviewScreen'),
    StarReviewScreen: () => import('./reviews/StarReviewScreen'),
    AddBusinessPartner: () => import('./reviews/AddBusinessPartner'),
    MyReviewMessageScreen: () => import('./reviews/MyReviewMessageScreen'),
    MyReviewMessageDetailScreen: () => import('./reviews/MyReviewMessageDetailScreen'),
    OpenPositionListScreen: () => import('./positions/OpenPositionListScreen'),
    OpenPositionEdit: () => import('./positions/OpenPositionEdit'),
    MyFleetListScreen: () => import('./positions/MyFleetListScreen'),
    CompanyProfileMenuScreen: () => import('./profile/CompanyProfileMenuScreen'),
    EditBasicInformation: () => import('./profile/details/EditBasicInformation'),
    EditContactInfoScreen: () => import('./profile/details/EditContactInfoScreen'),
    EditSingleContactScreen: () => import('./profile/details/EditSingleContactScreen'),
    EditLicensesScreen: () => import('./profile/papers/EditLicensesScreen'),
    AttachmentRenameScreen: () => import('./profile/AttachmentRenameScreen'),
    AddCompanyLicense: () => import('./profile/papers/AddCompanyLicense'),
    BannerAndIntroductionScreen: () => import('./profile/banner/BannerAndIntroductionScreen'),
    UploadBannerScreen: () => import('./profile/banner/UploadBannerScreen'),
    EditCompanyNewsScreen: () => import('./profile/news/EditCompanyNewsScreen'),
    AddNewsScreen: () => import('./profile/news/AddNewsScreen'),
    ProductServiceManagementScreen: () => import('./catalogue/ProductServiceManagementScreen'),
    EditServiceScreen: () => import('./catalogue/EditServiceScreen'),
    ProductCategorySelectScreen: () => import('./catalogue/ProductCategorySelectScreen'),
    BusinessCoverageScreen: () => import('./coverage/BusinessCoverageScreen'),
    EditBusinessCoverScreen: () => import('./coverage/EditBusinessCoverScreen'),
    portCoverage: () => import('./coverage/PortCoverageScreen'),
    AddPortCoverageScreen: () => import('./coverage/AddPortCoverageScreen'),
    GTCManagementScreen: () => import('./profile/papers/GTCManagementScreen'),
    AddGTCScreen: () => import('./profile/papers/AddGTCScreen'),
    Setting: () => import('./settings/SettingsScreen'),
    SubscriptionScreen: () => import('./settings/SubscriptionScreen'),
    SecuritySettingScreen: () => import('./settings/SecuritySettingScreen'),
    AccountWriteOffTermsScreen: () => import('./settings/AccountWriteOffTermsScreen'),
    AccountTerminationResultScreen: () => import('./settings/AccountTerminationResultScreen'),
    GetToKnowUs: () => import('./settings/GetToKnowUsScreen'),
    DoBusinessScreen: () => import('./settings/DoBusinessScreen'),
    ConnectWithUsScreen: () => import('./settings/ConnectWithUsScreen'),
    TermsAndAgreements: () => import('./settings/TermsAndAgreementsScreen'),
    FeedbackListScreen: () => import('./feedback/FeedbackListScreen'),
    FeedbackDetailScreen: () => import('./feedback/FeedbackDetailScreen'),
  },
  {
    links: {
      FeedbackDetailScreen: ['feedbackId'],
      AccountTerminationResultScreen: 'closed',
      OpenPositionEdit: ['id'],
      EditSingleContactScreen: ['index'],
      AddNewsScreen: ['newsId'],
      ProductServiceManagementScreen: ['store_id', 'category_code', 'item_type'],
      WriteRatingScreen: 'closed',
      AttachmentRenameScreen: 'closed',
      EditServiceScreen: ['productId'],
      ProductCategorySelectScreen: 'closed',
      EditBusinessCoverScreen: ['type'],
      CompanyDetailsNew: ['companyId', 'isSelf'],
      AboutUsScreen: ['companyId', 'isSelf'],
      SupplierProductScreen: ['companyId', 'isSelf'],
      LicensesScreen: ['companyId', 'isSelf'],
      CompanyNewsScreen: ['companyId', 'isSelf'],
      ServiceRatingScreen: ['companyId', 'isSelf'],
      ContactUsScreen: ['companyId', 'isSelf'],
      MeBuyOrSellOrderScreen: 'own',
      OrderSummaryScreen: ['Role', 'RoleType'],
      MyBusinessReviewScreen: 'own',
      ReviewScreen: ['line'],
      StarReviewScreen: ['companyId', 'ticketId', 'orderId'],
      AddBusinessPartner: 'closed',
      MyReviewMessageDetailScreen: ['messageId'],
    },
    secondNames: { AddPortCoverageSelectScreen: () => ['AddPortCoverageScreen'] },
    ids: {
      FeedbackDetailScreen: ({ feedbackId }) => feedbackId,
      OpenPositionEdit: ({ id }) => id,
      EditSingleContactScreen: ({ index }) => String(index),
      AddNewsScreen: ({ newsId = NEW }) => newsId,
      ProductServiceManagementScreen: ({ store_id }) => store_id,
      EditServiceScreen: ({ productId = NEW }) => productId,
      EditBusinessCoverScreen: ({ type }) => type,
      OrderSummaryScreen: ({ Role, RoleType }) => [Role, RoleType].join(' '),
      MyBusinessReviewScreen: ({ invitationId }) => invitationId,
      StarReviewScreen: ({ companyId, ticketId, orderId }) => [companyId, ticketId, orderId].join(' '),
      MyReviewMessageDetailScreen: ({ messageId }) => messageId,
      CompanyDetailsNew: companyAt,
      AboutUsScreen: companyAt,
      SupplierProductScreen: companyAt,
      LicensesScreen: companyAt,
      CompanyNewsScreen: companyAt,
      ServiceRatingScreen: companyAt,
      ContactUsScreen: companyAt,
    },
  },
)
