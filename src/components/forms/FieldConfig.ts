import type { ReactElement } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { FormStore } from './FormStore'

/** The kinds of field that a form can be made of. */
export type FieldComponent =
  | 'TextInputItem'
  | 'RemarkInput'
  | 'DatePickerItem'
  | 'TimePickerItem'
  | 'ContactNumView'
  | 'SectionItem'
  | 'TextView'
  | 'LineView'
  | 'CheckItem'
  | 'CheckGroup'
  | 'AgreementItem'
  | 'DeliveryRequire'
  | 'PickerItem'
  | 'SelectorItem'
  | 'AttachmentsList'
  | 'NewAttachmentsList'
  | 'ComplexList'
  | 'SSProManageList'
  | 'MatchedButton'
  | 'SupplierePicker'

/** Copies the field `src` of one record into the field `des` of another. */
export interface KeyPair {
  src: string
  des: string
}

/** A number of the form that a supplier search goes by. */
export interface MatchKey extends KeyPair {
  /** The key to read in place of `src`. */
  val?: string
  isInteger?: boolean
  isFloat?: boolean
}

/** A button that opens a supplier screen. */
export interface SupplierEntry {
  title: string
  naviTitle: string
  naviName: string
  /** Hand the search what the form says. */
  observe?: boolean
}

/** The limits of a number, in forms that a server describes. */
export interface NumberRule {
  type?: string
  validation?: { from: number | string; to: number | string }
}

/** A row of a `CheckGroup`. */
export interface ChoiceRow {
  text: string
  value: unknown
  isChecked: boolean
  disabled: boolean
  l2r?: boolean
  store: FormStore
  index: number
  item: unknown
  dataArr: readonly unknown[]
  onSelected(value: unknown): void
}

/**
 * One field of a form, as data. Texts are keys of the text tables, or wordings that stay as they are.
 * "K" stands for the `destKey`.
 */
export interface FieldConfig {
  component: FieldComponent
  /** Where the form keeps the value; `MatchedButton` names several keys, of which one must hold a list. */
  destKey?: string | string[]

  // Texts
  label?: string | null
  holder?: string | null
  title?: string | null
  text?: string
  hintWord?: string
  btnTitle?: string
  naviHint?: string
  title1?: string
  title2?: string
  title3?: string

  // Rules
  must?: boolean
  disable?: boolean
  /** false: it cannot be changed, even while it is enabled. */
  editable?: boolean
  /** The value at the start, and the one that `loadField` puts in. */
  defValue?: unknown
  /** Take `defValue` from the start; otherwise most fields start empty. */
  initDefValue?: boolean
  /** The key of a switch: while that is off, the field is neither shown nor checked nor sent. */
  visibleKey?: string
  /** A second field, beside this one. */
  extra?: FieldConfig | NumberRule
  valueCheck?: 'float' | 'integer' | 'int'
  /** The key of a number that this one must not exceed. */
  lessThan?: string
  isemail?: boolean
  maxChar?: number

  // Where values come from and go to
  /** The field of a chosen record that becomes the value and is shown. */
  srcKey?: string
  /** What else a choice copies from the chosen record into the form. */
  keysMap?: KeyPair[]
  /** What the request takes in place of K. `keepKey`: the name `src` itself, when it is ticked. */
  copyKmap?: (KeyPair & { keepKey?: boolean })[]
  /** How the lines of a list travel. */
  childKmap?: KeyPair[]

  // Look
  keyboard?: 'default' | 'numeric' | 'phone-pad' | 'email-address'
  arrow?: 'empty' | 'down'
  style?: StyleProp<ViewStyle>
  l2r?: boolean
  noPadding?: boolean
  isSection?: boolean
  // Lists of fields set these, but the fields of all forms look alike.
  borderColor?: string
  hasBorder?: boolean
  hasPadding?: boolean

  // Dates
  withTime?: boolean
  /** The key of the date that this one must not follow, or not precede. */
  earlyThan?: string
  laterThan?: string
  dateMode?: 'date' | 'datetime' | 'year' | 'time'
  /** The key that takes the date without its time zone. */
  dateKey?: string

  // Choices
  data?: readonly object[]
  daValKey?: string
  daLabKey?: string
  dataArr?: readonly unknown[]
  labelName?: string
  valueName?: string
  /** Draws a row its own way; true draws nothing, and no answer the usual row. */
  onItemRender?(row: ChoiceRow): ReactElement | boolean | null | undefined
  checked?: boolean
  /** The other one of two ticks of which one is set; for `MatchedButton`, a tick that makes the choice optional. */
  relateKey?: string
  /** The tick shows and hides the fields whose `visibleKey` is "vessel_visible". */
  vesselType?: boolean

  // Selection on another screen
  naviName?: string
  /** The rows to choose from; true: the nationalities. */
  naviInitFun?: true | (() => readonly object[] | Promise<readonly object[]>)
  sourceType?: 'payment' | 'Nationality'
  /** What "VesselPortSearch" looks for. */
  searches?: 'vessel' | 'port'
  /** Text typed on the other screen counts as the choice. */
  inputable?: boolean
  isChangeExtra?: boolean

  // Vessels
  /** A tick or a selector on which other fields of the vessel depend. */
  isVesselCtrl?: boolean
  /** The tick that says that the vessel is still unknown. */
  ctrlKey?: string
  /** The field takes `fetchKey` of a vessel chosen in the same form: a field, several, or one of a sub-record. */
  autoFetch?: boolean
  fetchKey?: string | string[] | Record<string, string>
  fetchDes?: string

  // Lists of lines
  unikey?: string
  rowKind?: 'fuel' | 'crew' | 'cargo' | 'supply'
  btnRoute?: string
  /** The key that takes the sum of the lines' `min`. */
  extraKey?: string
  disAllowMultiItems?: boolean

  // Suppliers
  items?: SupplierEntry[]
  obsKeys?: MatchKey[]
  openTitles?: string[]
  listTitles?: string[]
  addbtnTitle?: string

  // Phone
  code2D?: boolean
  noRegion?: boolean
  profile?: { phoneDialingCode?: string | number; countryCode?: string; phoneNumber?: string | number }

  onTextChange?(text: string): void
  onValueChanged?(value: unknown): void
  onSelected?(record: Record<string, unknown>): void
  onSelectChanged?(value: unknown): void
}
