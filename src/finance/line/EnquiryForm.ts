import { makeAutoObservable } from 'mobx'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { MIME_TYPES } from '@/common/files/kinds'
import { isNumber } from '@/common/numbers'
import { isEmail, isPhoneNumber } from '@/common/texts'
import { missing } from '@/components/forms/Check'
import { RadioValue } from '@/components/named/RadioGroup'
import { Toast } from '@/core/feedback/Toast'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { Contact } from '@/kit/form/Contact'

const { PDF, DOC, DOCX, XLS, XLSX, JPG, PNG } = MIME_TYPES
const SEVERAL_FILES = {
  documentTypes: [PDF, DOC, DOCX, XLS, XLSX, JPG, PNG],
  multipleDocuments: true,
  changeClearDocuments: true,
}

const noFigures = {
  vessels: '',
  totalCapacity: '',
  currentAsset: '',
  totalAsset: '',
  currentLiability: '',
  totalLiability: '',
  lastYearRevenue: '',
  lastYearProfit: '',
}

export type CompanyFigure = keyof typeof noFigures

/** With the keys of their labels. */
const NEEDED = [
  ['companyName', 'CD_company'],
  ['contactName', 'CD_contact_person'],
  ['contactEmail', 'CD_email'],
  ['contactNo', 'lang_company_profile_contact_number'],
] as const

const yes = (answer: string) => (answer === RadioValue.YES ? 1 : 0)

const rowsOf = <Type>({ documents }: DocumentsStore, documentType: Type) =>
  documents
    .filter(({ deleted }) => deleted !== 1)
    .map(({ name = '', remoteUri = '' }) => ({ documentName: name, documentType, documentUrl: remoteUri }))

/** What a company says of itself to get a credit limit, from screen to screen. */
export class EnquiryForm {
  contact = new Contact()
  isCompanyPubliclyListed: string = RadioValue.NO
  hasPendingLitigation: string = RadioValue.NO
  companyWebsite = ''
  /** As typed. */
  figures = noFigures
  readonly certificateDocumentObservable = new DocumentsStore(SEVERAL_FILES)
  readonly otherDocumentObservable = new DocumentsStore(SEVERAL_FILES)

  /** It speaks for the company that the user belongs to. */
  isOfOwnCompany = false
  private filledFor = ''

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get hasPapers() {
    return this.certificateDocumentObservable.hasDocuments || this.otherDocumentObservable.hasDocuments
  }

  get hasFigures() {
    return [this.companyWebsite, ...Object.values(this.figures)].some(Boolean)
  }

  /** For a form that outlives the application. */
  get written() {
    const { contact, certificateDocumentObservable, otherDocumentObservable } = this
    const { isCompanyPubliclyListed, hasPendingLitigation, companyWebsite, figures } = this
    const { isOfOwnCompany, filledFor } = this
    const answers = { isCompanyPubliclyListed, hasPendingLitigation, companyWebsite, figures }
    return {
      contact: contact.written,
      certificate: certificateDocumentObservable.written,
      others: otherDocumentObservable.written,
      own: { ...answers, isOfOwnCompany, filledFor },
    }
  }

  takeBack({ contact, certificate, others, own }: EnquiryForm['written']) {
    this.contact.takeBack(contact)
    this.certificateDocumentObservable.takeBack(certificate)
    this.otherDocumentObservable.takeBack(others)
    Object.assign(this, own)
  }

  get isCompanyInfoValid() {
    return NEEDED.every(([row]) => this.contact[row])
  }

  get isAdditionalInfoValid() {
    return this.isCompanyInfoValid && Object.values(this.figures).every(isNumber)
  }

  get isCreditDocumentsValid() {
    return Boolean(this.contact.contactEmail) && this.certificateDocumentObservable.hasDocuments
  }

  /** Once for each user and company: what is typed afterwards stays. */
  autofillCompanyInfo() {
    const { userId, companyId, companyName, userEmail, companyInfo } = currentUser.userInformation
    const owner = `${userId} ${companyId} ${companyName}`
    if (this.filledFor === owner) return
    this.filledFor = owner
    // Without a company, the name is what was typed at registration.
    this.isOfOwnCompany = Boolean(companyId)
    this.contact.fill({
      companyName,
      contactEmail: userEmail,
      contactName: companyInfo?.contactName,
      contactNo: companyInfo?.phoneNumber,
      contactNoCountry: companyInfo?.phoneDialingCode,
      contactNoCode2d: companyInfo?.phoneCountryCode,
      contactCountryId: companyInfo?.countryId,
    })
  }

  onCompanyPubliclyListedChange(answer: string) {
    this.isCompanyPubliclyListed = answer
  }

  onHasPendingLitigationChange(answer: string) {
    this.hasPendingLitigation = answer
  }

  onCompanyWebsiteChange(text: string) {
    this.companyWebsite = text
  }

  onFigureChange(figure: CompanyFigure, text: string) {
    this.figures = { ...this.figures, [figure]: text }
  }

  /** Tells the first fault. */
  checkContact() {
    const { contactEmail, contactNo } = this.contact
    const lack = NEEDED.find(([row]) => !this.contact[row])
    if (lack) {
      Toast.info(missing(lack[0], lack[1]).message)
      return false
    }
    if (!isEmail(contactEmail)) {
      Toast.fail(translate('ME_mybusiness_businesspartner_profile_errormessage_isEmailInvalid'))
      return false
    }
    if (isPhoneNumber(contactNo)) return true
    Toast.info(translate('SP_contact_number_must_be_7_13_digits'))
    return false
  }

  checkDocuments() {
    const areStored = [this.certificateDocumentObservable, this.otherDocumentObservable].every((files) =>
      files.checkDocumentIsValid(),
    )
    if (!areStored) Toast.info(translate('documents_uploaded_failed'))
    return areStored
  }

  private get contactSection() {
    const { record, country } = this.contact
    return { ...record, contactCountry: country.name, contactCountryId: country.id }
  }

  getParams() {
    const { contactSection } = this
    return {
      ...contactSection,
      phoneNumber: contactSection.contactNo,
      companyId: currentUser.userInformation.companyId,
    }
  }

  getAdditionalInfo() {
    return {
      ...this.contactSection,
      ...this.figures,
      publiclyListed: yes(this.isCompanyPubliclyListed),
      pendingLitigation: yes(this.hasPendingLitigation),
      website: this.companyWebsite,
    } as const
  }

  getDocuments() {
    return [
      ...rowsOf(this.certificateDocumentObservable, 'C' as const),
      ...rowsOf(this.otherDocumentObservable, 'O' as const),
    ]
  }

  clearContact() {
    this.contact = new Contact()
    this.filledFor = ''
    this.isOfOwnCompany = false
  }

  /** Keeps the contact. */
  clearEditData() {
    this.isCompanyPubliclyListed = RadioValue.NO
    this.hasPendingLitigation = RadioValue.NO
    this.companyWebsite = ''
    this.figures = noFigures
    this.certificateDocumentObservable.removeAllDocuments()
    this.otherDocumentObservable.removeAllDocuments()
  }
}
