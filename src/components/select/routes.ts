import { defineRoutes } from '@/core/navigation/defineRoutes'

export const SelectRouters = defineRoutes({
  SelectionList: () => import('./SelectionList'),
  MySelectionList: () => import('./SelectionList'),
  SearchSelectScreen: () => import('./SearchSelectScreen'),
  SelectCountryScreen: () => import('./SelectCountryScreen'),
  SelectTerminalScreen: () => import('./SelectTerminalScreen'),
  CountryCodeList: () => import('./CountryCodeList'),
  EnquiryTypePickerScreen: () => import('./filter/EnquiryTypePickerScreen'),
})
