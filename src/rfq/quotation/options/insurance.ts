/**
 * Lists the kinds of insurance on offer, each with its title, its business category and the items
 * that can be applied for under it. The helper items turns an object into a list, so { war: 'War'
 * } becomes [{ name: 'war', label: 'War' }], in the order in which the keys are written. A key is
 * thus the name that leaves the app, and correcting its spelling changes the data, while a label
 * is only the text beside it. Names such as others occur under several kinds, so an item is
 * identified only together with the kind that it belongs to.
 */
const items = (labels: Record<string, string>) =>
  Object.entries(labels).map(([name, label]) => ({ name, label }))

/** The kinds of insurance that can be applied for. Servers know the names as they are written here. */
export const InsuranceRfqApply = [
  {
    name: 'marineInsurance',
    title: 'MARINE INSURANCE',
    bizCategoryCode: 'marine-insurance',
    bizCategoryName: 'Marine Insurance',
    applyItemList: items({
      AnticipatedOwner: "Anticipated Owner's Interest",
      increasedValue: 'Increased Value',
      protection: 'Protection & Indemnity',
      cargo: 'Cargo',
      ShipBuilder: "Ship Builder's Risk",
      ChartererLegal: "Charterer's Legal Liability",
      lossHire: 'Loss of Hire',
      war: 'War',
      hullMachinery: 'Hull & Machinery',
      mortgageeInterest: 'Mortgagee Interest',
      others: 'Others',
    }),
  },
  {
    name: 'corporateInsurance',
    title: 'CORPORATE INSURANCE',
    bizCategoryCode: 'corporate-insurance',
    bizCategoryName: 'Corporate Insurance',
    applyItemList: items({
      commercialBusinessPack: 'Commercial Business Package',
      money: 'Money',
      workInjuryCompensation: 'Work Injury Compensation',
      directorOfficerLiability: 'Director & Officer Liability',
      officePackage: 'Office Package',
      others: 'Others',
      fire: 'Fire',
      professionalIndemnity: 'Professional Indemnity',
      industrialAllRisk: 'Industrial All Risk',
      publicLiability: 'Public Liability',
    }),
  },
  {
    name: 'employeeBenefits',
    title: 'EMPLOYEE BENEFITS',
    bizCategoryCode: 'employee-benefits',
    bizCategoryName: 'Employee Benefits',
    applyItemList: items({
      dental: 'Dental',
      GroupPersonalAccident: 'Group Personal Accident',
      ForeignWorkerMedical: 'Foreign Worker Medical',
      groupTermLife: 'Group Term Life',
      groupHositalSurgical: 'Group Hospital Surgical/Outpatient',
      others: 'Others',
    }),
  },
  {
    name: 'bussinessOperations',
    title: 'BUSINESS OPERATIONS RELATED/ TRANSACTIONAL',
    bizCategoryCode: 'business-transaction',
    bizCategoryName: 'Business Operations Related/Transactional',
    applyItemList: items({
      tradeCredit: 'Trade Credit',
      transportLogisticsLiabilit: 'Transport Logistics Liability',
      travel: 'Travel',
      others: 'Others',
    }),
  },
]
