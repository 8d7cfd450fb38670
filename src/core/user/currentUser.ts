import { makeAutoObservable, observable } from 'mobx'

export interface CompanyInfo {
  id: string
  bizType: string
  companyType: string
  name: string
  countryName: string
  countryCode: string
  countryId: string
  logoUrl: string
  status: string
  state: string
  city: string
  address: string
  postcode: string
  registerDate: string
  emailDomain: string
  emailDomainText: string
  phoneCountryCode: string
  phoneDialingCode: string
  phoneNumber: string
  title: string
  email: string
  contactName: string
  department: string
  designation: string
}

/** How the user is reached, as the server keeps it. */
export interface UserContact {
  contactName?: string
  phoneNumber?: string | number
  phoneDialingCode?: string | number
  /** Three letters. */
  phoneCountryCode?: string
}

export interface UserRecord {
  isLogin: boolean
  userId: string
  userName: string
  userAvatar: string
  userStatus: string
  userType: string
  userEmail: string
  bizType: string
  companyId: string
  companyName: string
  companyLogoUrl: string
  countryCode3d: string
  phoneDialingCode: string
  /** Three letters. */
  phoneCountryCode?: string
  phoneNumber: string
  companyStatus: string
  categories: string[]
  companyInfo: Partial<CompanyInfo>
  userAvatarStatus?: number
  nicknameStatus?: number
  userContact?: UserContact
}

export const emptyUser = (): UserRecord => ({
  isLogin: false,
  userId: '',
  userName: '',
  userAvatar: '',
  userStatus: '',
  userType: '',
  userEmail: '',
  bizType: '',
  companyId: '',
  companyName: '',
  companyLogoUrl: '',
  countryCode3d: '',
  phoneDialingCode: '',
  phoneNumber: '',
  companyStatus: '',
  categories: [],
  companyInfo: {},
})

/** What the status store asks of the account store, which stands above it. */
export interface AccountService {
  getUserInformation(): Promise<void>
}

/** Who is signed in, for everything below the account store. Only the account store and start-up write it. */
class CurrentUser {
  isLogin = false
  userInformation = emptyUser()
  service?: AccountService

  constructor() {
    makeAutoObservable(this, { service: observable.ref }, { autoBind: true })
  }

  signIn(record: Partial<UserRecord>) {
    this.userInformation = { ...emptyUser(), ...record, isLogin: true }
    this.isLogin = true
  }

  signOut() {
    this.userInformation = emptyUser()
    this.isLogin = false
  }

  setService(service: AccountService) {
    this.service = service
  }
}

export const currentUser = new CurrentUser()
