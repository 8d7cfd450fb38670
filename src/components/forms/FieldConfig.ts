import type { ReactElement } from 'react'
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native'
import type { PictureSource } from '../look/Picture'
import type { FormStore } from './FormStore'

/** Copies the field `src` of one record into the field `des` of another. */
export interface KeyPair {
  src: string
  des: string
}

/** Keys that have one name on both sides. */
export const onto = (...keys: string[]): KeyPair[] => keys.map((key) => ({ src: key, des: key }))

/** The limits of a number, in forms that a server describes. */
export interface NumberRule {
  type?: string
  validation?: { from: number | string; to: number | string }
}

/**
 * What all fields can have. Texts are keys of the text tables, or wordings that stay as they are. "K" stands for the
 * `destKey`.
 */
interface Field {
  /** Where the form keeps the value. */
  destKey?: string
  label?: string | null
  holder?: string | null
  must?: boolean
  disable?: boolean
  /** The value at the start, and the one that `loadField` puts in. */
  defValue?: unknown
  /** Take `defValue` from the start; otherwise most fields start empty. */
  initDefValue?: boolean
  /** The key of a switch: while that is off, the field is neither shown nor checked nor sent. */
  visibleKey?: string
  /** A second field, beside this one. */
  extra?: FieldConfig | NumberRule
  /** What the request takes in place of K. `keepKey`: the name `src` itself, when it is ticked. */
  copyKmap?: (KeyPair & { keepKey?: boolean })[]
  /** The field of a chosen record that fills this one; for a `SelectorItem`, the one that becomes the value. */
  srcKey?: string
  /** The field takes `fetchKey` of a vessel chosen in the same form: a field, several, or one of a sub-record. */
  autoFetch?: boolean
  fetchKey?: string | string[] | Record<string, string>
  fetchDes?: string
  /** A particular of a vessel: it comes with the chosen one, and is typed while the vessel is to be advised. */
  ofVessel?: boolean
  style?: StyleProp<ViewStyle>
  // Lists of fields set these, but the fields of all forms look alike.
  borderColor?: string
  hasBorder?: boolean
  hasPadding?: boolean
}

export interface TextField extends Field {
  component: 'TextInputItem'
  keyboard?: 'default' | 'numeric' | 'phone-pad' | 'email-address'
  /** Makes it a number. */
  valueCheck?: 'float' | 'integer' | 'int'
  /** Of a "float", where 2 are too few or too many. */
  decimals?: number
  /** 0 is an answer too. */
  allowsZero?: boolean
  /** The key of a number that this one must not exceed. */
  lessThan?: string
  isemail?: boolean
  onTextChange?(text: string): void
}

export interface RemarkField extends Field {
  component: 'RemarkInput'
  maxChar?: number
  /** false: it cannot be changed, even while it is enabled. */
  editable?: boolean
}

export interface DateField extends Field {
  component: 'DatePickerItem'
  title?: string | null
  withTime?: boolean
  /** The key of the date that this one must not follow, or not precede. */
  earlyThan?: string
  laterThan?: string
}

export interface YearField extends Field {
  component: 'TimePickerItem'
  title?: string | null
  dateMode?: 'date' | 'datetime' | 'year' | 'time'
  /** The key that takes the date without its time zone. */
  dateKey?: string
}

export interface PhoneField extends Field {
  component: 'ContactNumView'
  /** Its three parts: `onto('countryCode2D', 'countryCode', K)`. */
  copyKmap: NonNullable<Field['copyKmap']>
  title?: string | null
  /** Lists of fields set it, but the name of the key says how the country is written: "…Code2D" takes two letters. */
  code2D?: boolean
  /** The dialling code cannot be chosen. */
  noRegion?: boolean
  profile?: { phoneDialingCode?: string | number; countryCode?: string; phoneNumber?: string | number }
}

export interface CheckField extends Field {
  component: 'CheckItem'
  text?: string
  checked?: boolean
  /** The other one of two ticks of which one is set. */
  relateKey?: string
  l2r?: boolean
  noPadding?: boolean
  /** The tick shows and hides the fields whose `visibleKey` is "vessel_visible". */
  vesselType?: boolean
  /** The tick says that the vessel is still unknown. */
  isVesselCtrl?: boolean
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
  /** As the usual row has them: its picture, ticked or not, the size of that, and the row itself. */
  checkIcon: PictureSource
  iconStyle: StyleProp<ImageStyle>
  style: StyleProp<ViewStyle>
  onSelected(value: unknown): void
}

export interface ChoiceField extends Field {
  component: 'CheckGroup'
  dataArr?: readonly unknown[]
  labelName?: string
  valueName?: string
  l2r?: boolean
  /** Draws a row its own way; true draws nothing, and no answer the usual row. */
  onItemRender?(row: ChoiceRow): ReactElement | boolean | null | undefined
  onSelectChanged?(value: unknown): void
}

export interface AgreementField extends Field {
  component: 'AgreementItem'
  hintWord?: string
  /** The link to the terms. */
  title?: string | null
}

export interface DeliveryField extends Field {
  component: 'DeliveryRequire'
}

export interface WheelField extends Field {
  component: 'PickerItem'
  title?: string | null
  data?: readonly object[]
  daValKey?: string
  daLabKey?: string
  /** What else a choice copies from the chosen record into the form. */
  keysMap?: KeyPair[]
  onValueChanged?(value: unknown): void
}

export interface SelectorField extends Field {
  component: 'SelectorItem'
  text?: string
  /** The screen that the record is chosen on: a search, or one of the two lists of `naviInitFun`. */
  naviName?: 'VesselPortSearch' | 'PaymentMethodView' | 'SelectionList' | 'MySelectionList'
  naviHint?: string
  /** The rows to choose from; true: the nationalities. */
  naviInitFun?: true | (() => readonly object[] | Promise<readonly object[]>)
  sourceType?: 'payment' | 'Nationality' | 'Country'
  /** What "VesselPortSearch" looks for. */
  searches?: 'vessel' | 'port'
  /** No port of a country to which deliveries are restricted. */
  onlyAllowed?: boolean
  /** What else a choice copies from the chosen record into the form. */
  keysMap?: KeyPair[]
  /** The only record there is: nothing is to be chosen. */
  fixed?: object
  /** Text typed on the other screen counts as the choice. */
  inputable?: boolean
  isChangeExtra?: boolean
  editable?: boolean
  arrow?: 'empty' | 'down'
  /** Other fields of the vessel depend on it. */
  isVesselCtrl?: boolean
  /** The tick that says that the vessel is still unknown. */
  ctrlKey?: string
  onSelected?(record: Record<string, unknown>): void
}

export interface FilesField extends Field {
  component: 'AttachmentsList' | 'NewAttachmentsList'
  btnTitle?: string
  hintWord?: string
}

/** Documents of the phone; photos have the fields above. */
export interface DocumentsField extends Field {
  component: 'Documents'
  btnTitle?: string
  /** MIME types: `[MIME_TYPES.PDF]`. */
  types: string[]
  /** 1 if not given; then another choice takes its place. */
  maxFiles?: number
}

export interface LinesField extends Field {
  component: 'ComplexList' | 'SSProManageList'
  btnTitle?: string
  /** The screen on which a line is written. */
  btnRoute?: 'FuelRankAlter' | 'CargoOperation'
  rowKind?: 'fuel' | 'crew' | 'cargo' | 'supply'
  unikey?: string
  /** How the lines travel. */
  childKmap?: KeyPair[]
  /** The key that takes the sum of the lines' `min`. */
  extraKey?: string
  disAllowMultiItems?: boolean
  editable?: boolean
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
  naviName: 'SupplierSearching' | 'SupplierSelecting'
  /** What one of the companies is called; a supplier, if not given. */
  fixTitle?: string
  /** Hand the search what the form says. */
  observe?: boolean
}

export interface SuppliersField extends Omit<Field, 'destKey'> {
  component: 'MatchedButton'
  /** Several keys, of which one must hold a list. */
  destKey?: string | string[]
  /** A tick that makes the choice optional. */
  relateKey?: string
  items?: SupplierEntry[]
  obsKeys?: MatchKey[]
}

export interface PreferredField extends Field {
  component: 'SupplierePicker'
  /** By position: the key of the list, and of two switches that say which option is open. */
  keysMap?: KeyPair[]
  openTitles?: string[]
  listTitles?: string[]
  addbtnTitle?: string
}

export interface SectionField extends Field {
  component: 'SectionItem'
  isSection?: boolean
}

export interface WordsField extends Field {
  component: 'TextView'
  title1?: string
  title2?: string
  title3?: string
}

export interface LineField extends Field {
  component: 'LineView'
}

/** One field of a form, as data. */
export type FieldConfig =
  | TextField
  | RemarkField
  | DateField
  | YearField
  | PhoneField
  | CheckField
  | ChoiceField
  | AgreementField
  | DeliveryField
  | WheelField
  | SelectorField
  | FilesField
  | DocumentsField
  | LinesField
  | SuppliersField
  | PreferredField
  | SectionField
  | WordsField
  | LineField

/** The kinds of field that a form can be made of. */
export type FieldComponent = FieldConfig['component']

export type FieldOf<Name extends FieldComponent, Config = FieldConfig> = Config extends {
  component: infer Names
}
  ? Name extends Names
    ? Config
    : never
  : never
