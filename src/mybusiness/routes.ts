import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { SiteParams } from './site/pages'
import type { ReviewParams } from './site/reviews/ReviewScreen'

interface MyBusinessRoutes {
  // The pages of a company, as its visitors read them.
  CompanyDetailsNew: SiteParams
  AboutUsScreen: SiteParams
  SupplierProductScreen: SiteParams
  LicensesScreen: SiteParams
  CompanyNewsScreen: SiteParams
  ServiceRatingScreen: SiteParams
  ContactUsScreen: SiteParams

  // The user's own company.
  BasicInformationScreen: undefined
  ReviewScreen: ReviewParams | undefined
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
    ContactUsScreen: () => import('./site/ContactUsScreen'),
    BasicInformationScreen: () => import('./site/BasicInformationScreen'),
    ReviewScreen: () => import('./site/reviews/ReviewScreen'),
  },
  {
    links: {
      CompanyDetailsNew: ['companyId'],
      AboutUsScreen: ['companyId'],
      SupplierProductScreen: ['companyId'],
      LicensesScreen: ['companyId'],
      CompanyNewsScreen: ['companyId'],
      ServiceRatingScreen: ['companyId'],
      ContactUsScreen: ['companyId'],
      ReviewScreen: ['line'],
    },
    ids: {
      CompanyDetailsNew: ({ companyId }) => companyId,
      AboutUsScreen: ({ companyId }) => companyId,
      SupplierProductScreen: ({ companyId }) => companyId,
      LicensesScreen: ({ companyId }) => companyId,
      CompanyNewsScreen: ({ companyId }) => companyId,
      ServiceRatingScreen: ({ companyId }) => companyId,
      ContactUsScreen: ({ companyId }) => companyId,
    },
  },
)
