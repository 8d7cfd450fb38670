/*
 * Declares the selection screens as routes and puts each screen's module behind a function with a
 * dynamic import, so it is loaded when that function is called. The params come in through type
 * imports, which vanish at run time and so load no screen early. SelectRoutes types the table and
 * is merged into the AppRoutes of the whole app.
 */
import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { EnquiryTypeParams } from '../named/filter/EnquiryTypePickerScreen'
import type { SearchSelectParams } from '../named/SearchSelectScreen'
import type { SelectCountryParams } from '../named/SelectCountryScreen'
import type { CountryCodeParams } from './CountryCodeList'
import type { SearchablePortParams } from './SearchablePortList'
import type { SelectionListParams } from './SelectionList'
import type { TerminalParams } from './SelectTerminalScreen'

/**
 * Where undefined is allowed, a screen can be opened without params.
 */
interface SelectRoutes {
  SelectionList: SelectionListParams
  MySelectionList: SelectionListParams
  SearchSelectScreen: SearchSelectParams
  SelectCountryScreen: SelectCountryParams
  SelectTerminalScreen: TerminalParams | undefined
  CountryCodeList: CountryCodeParams | undefined
  SearchablePortList: SearchablePortParams | undefined
  EnquiryTypePickerScreen: EnquiryTypeParams | undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<SelectRoutes> {}
}

/**
 * CheckboxFilterScreen is a second name for EnquiryTypePickerScreen and passes its params on
 * unchanged.
 */
export const SelectRouters = defineRoutes<SelectRoutes>(
  {
    SelectionList: () => import('./SelectionList'),
    // The same module under another name, so both routes share one SelectionListStore and its
    // rows.
    MySelectionList: () => import('./SelectionList'),
    SearchSelectScreen: () => import('../named/SearchSelectScreen'),
    SelectCountryScreen: () => import('../named/SelectCountryScreen'),
    SelectTerminalScreen: () => import('./SelectTerminalScreen'),
    CountryCodeList: () => import('./CountryCodeList'),
    SearchablePortList: () => import('./SearchablePortList'),
    EnquiryTypePickerScreen: () => import('../named/filter/EnquiryTypePickerScreen'),
  },
  {
    links: {
      SelectionList: 'closed',
      MySelectionList: 'closed',
      SearchSelectScreen: 'closed',
      SelectCountryScreen: 'closed',
      SelectTerminalScreen: 'closed',
      CountryCodeList: 'closed',
      SearchablePortList: 'closed',
      EnquiryTypePickerScreen: 'closed',
    },
    secondNames: { CheckboxFilterScreen: (given) => ['EnquiryTypePickerScreen', given] },
  },
)
