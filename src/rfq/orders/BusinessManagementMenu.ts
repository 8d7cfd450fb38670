import { images } from '@/components/look/images'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { translate } from '@/i18n/translate'

const ENTRIES = [
  ['FleetManagementScreen', 'ME_mybusiness_myfleet', images.mybiz.fleetManagement],
  ['EnquiryManagementScreen', 'ENQUIRY', images.mybiz.enquiryManagement],
  ['QuotationManagementScreen', 'SS_Quotation', images.mybiz.quotationManagement],
] as const

/** The ways between what a company manages, worded in the present language. */
export const BusinessManagementMenu = () =>
  ENTRIES.map(([name, title, icon]) => {
    const routeName: RouteFor = name
    return { routeName, title: translate(title), icon }
  })
