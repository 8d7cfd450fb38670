import type { UserRecord } from '@/core/user/currentUser'

/** The side of a trade. */
export const RoleType = { Buyer: '0', Seller: '1', Both: '2', None: '3' } as const
export type RoleType = (typeof RoleType)[keyof typeof RoleType]

/** The lines of business. */
export const Role = {
  Bunkering: 'BU',
  Chartering: 'CH',
  Crewing: 'CW',
  PortAgency: 'PA',
  ShipSupply: 'SS',
  PremiumMatch: 'PM',
  MarlineService: 'MS',
  SaleNPurchase: 'SP',
  Insurance: 'IN',
  Other: 'OTH',
} as const
export type Role = (typeof Role)[keyof typeof Role]

/** What each line is divided into. The first member is the line's default. */
export const SubCategory = {
  CH: { CHCVC: 'CHCVC', CHCTC: 'CHCTC', OFFER: 'OFF' },
  BU: { BUBUS: 'BUBUS', BUSUR: 'BUSUR', BUOIL: 'BUOIL' },
  CW: { CWMAN: 'CWMAN' },
  PA: { PAPAS: 'PAPAS' },
  SS: {
    SSSPA: 'SSSPA',
    SSLUB: 'SSLUB',
    SSSSO: 'SSSSO',
    SSPRV: 'SSPRV',
    SSMSU: 'SSMSU',
    SSCIN: 'SSCIN',
    SSLOG: 'SSLOG',
    SSRPS: 'SSRPS',
  },
  MS: {
    MSLOG: 'MSLOG',
    MSSRP: 'MSSRP',
    MSISS: 'MSISS',
    MSSYS: 'MSSYS',
    MSSCL: 'MSSCL',
    MSSRN: 'MSSRN',
    MSMLS: 'MSMLS',
    MSMIN: 'MSMIN',
    MSSFN: 'MSSFN',
    MSOMS: 'MSOMS',
  },
  SP: { SNP: 'SNP', SNPP: 'SNPP' },
  OTH: { OTHER: 'OTHER' },
} as const

export const SubCategoryName = {
  SS: { SSSPA: 'Spare Parts', SSSSO: 'Ship Store', SSLUB: 'Lubricant Oil', SSPRV: 'Provision' },
} as const

const businessType = (code: string, title: string, name: string, roleType: RoleType, role: string) => ({
  code,
  title,
  titleKey: `lang_Company_${name}`,
  roleType,
  role,
})

/** The kinds of company. `HRBSupplier` is the platform's own. */
export const BusinessType = {
  CargoOwner: businessType('cargo_owner', 'Cargo Owner', 'CargoOwner', RoleType.Buyer, 'cargo'),
  ShipOwner: businessType('shipowner', 'Ship Owner', 'ShipOwner', RoleType.Both, 'ship'),
  ManningAgency: businessType('manning_agency', 'Manning Agency', 'ManningAgency', RoleType.Both, 'agency'),
  Supplier: businessType('supplier', 'Supplier', 'Supplier', RoleType.Seller, 'supplier'),
  AllSupplier: businessType('all_supplier', 'Supplier', 'AllSupplier', RoleType.Seller, 'supplier'),
  HRBSupplier: businessType('hrb_supplier', 'Supplier', 'HRBSupplier', RoleType.Seller, 'supplier'),
}

type User = Partial<Pick<UserRecord, 'bizType' | 'categories'>> | null

/** The sub-category to use for a line. Asked for the line itself, it is the line's default. */
export function GetSubCategory(line: string, sub: string): string {
  if (line !== sub) return sub
  const members: Record<string, string> | undefined = SubCategory[line as keyof typeof SubCategory]
  if (!members) return 'NONE_BIZ'
  return sub in members ? sub : (Object.values(members)[0] ?? 'NONE_BIZ')
}

/** The line of business that a category belongs to. Those of ship sales do not begin with its code. */
export const lineOf = (category: string) =>
  category in SubCategory.SP ? Role.SaleNPurchase : category.slice(0, 2)

export const HasRole = (user: User | undefined, prefix: string) =>
  Boolean(user?.categories?.some((category) => category.startsWith(prefix)))

/** The side by the kind of company alone, which the unread counts of the "me" hub go by. */
export function GetRoleType(user?: User) {
  if (!user?.bizType) return null
  const sells =
    user.bizType === BusinessType.Supplier.code || user.bizType === BusinessType.ManningAgency.code
  return sells ? RoleType.Seller : RoleType.Buyer
}

const sellers = [
  BusinessType.ManningAgency,
  BusinessType.Supplier,
  BusinessType.AllSupplier,
  BusinessType.HRBSupplier,
].map(({ code }) => code)

/** The side in one line of business, by which requests, quotations and orders are opened. */
export function roleTypeInLine(user: User | undefined, line: string) {
  if (!user?.bizType) return null
  if (user.bizType === BusinessType.CargoOwner.code) return RoleType.Buyer
  return sellers.includes(user.bizType) || line === Role.Chartering ? RoleType.Seller : RoleType.Buyer
}

/** The user's side and first category. */
export function userRole(user?: User) {
  const first = user?.categories?.[0] ?? ''
  const side = roleTypeInLine(user, first)
  return side && { RoleType: side, Role: first }
}
