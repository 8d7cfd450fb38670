export { isLogin as TestLogin } from '@/common/access'
export { askForCompany, companyMay, needsCompany } from './company/askForCompany'
export {
  BusinessTypeCard,
  BusinessTypeTitle,
  GetBizIcon,
  GetBizTitle,
} from './company/businessTypes'
export { CompanyInfoCard } from './company/CompanyInfoCard'
export { CompanyInfoSection, PaddingStatusBar } from './company/CompanyInfoSection'
export * from './constants'
export { Highlight, Outcome, OutcomeText } from './Outcome'
export { CountDownButton, type CountDownHandle } from './phone/CountDownButton'
export { Countdown } from './phone/Countdown'
export { VerificationCodeBoxes } from './phone/VerificationCodeBoxes'
export { MeHeader } from './profile/MeHeader'
export { UserPhoto } from './profile/UserPhoto'
export * from './session/userChecks'
export { refuse } from './signin/afterSignIn'
export { signedIn, signedInAgain, signedInToSend } from './signin/signedIn'
export { TermsAgreementCheckbox } from './terms/TermsAgreementCheckbox'
export { TermsStore } from './terms/TermsStore'
export { UserStore } from './UserStore'
