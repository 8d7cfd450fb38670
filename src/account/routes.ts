import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { BusinessTypeParams } from './company/SelectBusinessTypeScreen'
import type { AccountVerificationParams } from './password/AccountVerificationScreen'
import type { ResetForm } from './password/password'
import type { ResetCodeParams } from './password/ResetPasswordIputOTPCodeScreen'
import type { ChangePhoneParams } from './phone/ChangePhoneNumberScreen'
import type { EditingProfileParams } from './profile/EditingProfileScreen'
import type { RegisterParams } from './registration/RegisterScreen'
import type { SignInParams } from './signin/openSignIn'

interface AccountRoutes {
  LanguageScreen: undefined
  TouristInfoScreen: undefined
  RegisterScreen: RegisterParams | undefined
  RegisterSuccessScreen: undefined
  RegistrationCompletedScreen: undefined
  AccountCreatedScreen: undefined
  MyProfileScreen: undefined
  EditingProfileScreen: EditingProfileParams | undefined
  AccountVerificationScreen: AccountVerificationParams | undefined
  ChangeEmailScreen: undefined
  ChangePhoneNumberScreen: ChangePhoneParams | undefined
  SelectBusinessType: BusinessTypeParams | undefined
  linkCompany: undefined
  registerFinish: { CompanyName?: string } | undefined
  forgotPassword: undefined
  ResetPasswordByPhoneScreen: undefined
  ResetPasswordIputOTPCodeScreen: ResetCodeParams
  SetNewPasswordScreen: { param?: ResetForm } | undefined
  UpdatePasswordScreen: undefined
  login: SignInParams | undefined
  LoginWithOTPScreen: SignInParams | undefined
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<AccountRoutes> {}
}

export const AccountRouters = defineRoutes<AccountRoutes>(
  {
    LanguageScreen: () => import('./language/LanguageScreen'),
    TouristInfoScreen: () => import('./guest/TouristInfoScreen'),
    RegisterScreen: () => import('./registration/RegisterScreen'),
    RegisterSuccessScreen: () => import('./registration/RegisterSuccessScreen'),
    RegistrationCompletedScreen: () => import('./registration/RegistrationCompletedScreen'),
    AccountCreatedScreen: () => import('./registration/AccountCreatedScreen'),
    MyProfileScreen: () => import('./profile/MyProfileScreen'),
    EditingProfileScreen: () => import('./profile/EditingProfileScreen'),
    AccountVerificationScreen: () => import('./password/AccountVerificationScreen'),
    ChangeEmailScreen: () => import('./email/ChangeEmailScreen'),
    ChangePhoneNumberScreen: () => import('./phone/ChangePhoneNumberScreen'),
    SelectBusinessType: () => import('./company/SelectBusinessTypeScreen'),
    linkCompany: () => import('./company/CompanySearchScreen'),
    registerFinish: () => import('./company/JoinSubmittedScreen'),
    forgotPassword: () => import('./password/ForgotPasswordScreen'),
    ResetPasswordByPhoneScreen: () => import('./password/ResetPasswordByPhoneScreen'),
    ResetPasswordIputOTPCodeScreen: () => import('./password/ResetPasswordIputOTPCodeScreen'),
    SetNewPasswordScreen: () => import('./password/SetNewPasswordScreen'),
    UpdatePasswordScreen: () => import('./password/UpdatePasswordScreen'),
    login: () => import('./signin/PasswordLoginScreen'),
    LoginWithOTPScreen: () => import('./signin/LoginScreen'),
  },
  {
    links: {
      RegisterScreen: [],
      EditingProfileScreen: ['editType'],
      AccountVerificationScreen: ['editType'],
      ChangeEmailScreen: 'closed',
      ChangePhoneNumberScreen: 'closed',
      SelectBusinessType: [],
      registerFinish: 'closed',
      ResetPasswordIputOTPCodeScreen: 'closed',
      SetNewPasswordScreen: 'closed',
      login: 'guests',
      LoginWithOTPScreen: 'guests',
    },
    secondNames: { AddCompanyInfo: () => ['SelectBusinessType'] },
    ids: {
      EditingProfileScreen: ({ editType }) => editType,
      AccountVerificationScreen: ({ editType }) => editType,
    },
  },
)
