import { defineRoutes } from '@/core/navigation/defineRoutes'

export const AccountRouters = defineRoutes({
  LanguageScreen: () => import('./language/LanguageScreen'),
  TouristInfoScreen: () => import('./guest/TouristInfoScreen'),
  RegisterScreen: () => import('./registration/RegisterScreen'),
  RegisterSuccessScreen: () => import('./registration/RegisterSuccessScreen'),
  RegistrationCompletedScreen: () => import('./registration/RegistrationCompletedScreen'),
  AccountCreatedScreen: () => import('./registration/AccountCreatedScreen'),
  MyProfileScreen: () => import('./profile/MyProfileScreen'),
  EditingProfileScreen: () => import('./profile/EditingProfileScreen'),
  AccountVerificationScreen: () => import('./verify/AccountVerificationScreen'),
  ChangeEmailScreen: () => import('./verify/ChangeEmailScreen'),
  ChangePhoneNumberScreen: () => import('./verify/ChangePhoneNumberScreen'),
  SelectBusinessType: () => import('./company/SelectBusinessTypeScreen'),
  linkCompany: () => import('./company/CompanySearchScreen'),
  registerFinish: () => import('./company/JoinSubmittedScreen'),
  forgotPassword: () => import('./password/ForgotPasswordScreen'),
  ResetPasswordByPhoneScreen: () => import('./password/ResetPasswordByPhoneScreen'),
  ResetPasswordIputOTPCodeScreen: () => import('./password/ResetPasswordIputOTPCodeScreen'),
  SetNewPasswordScreen: () => import('./password/SetNewPasswordScreen'),
  UpdatePasswordScreen: () => import('./password/UpdatePasswordScreen'),
  // These sign the user out.
  login: () => import('./signin/PasswordLoginScreen'),
  LoginWithOTPScreen: () => import('./signin/LoginScreen'),
})
