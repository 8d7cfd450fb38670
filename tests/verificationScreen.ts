export { default as AccountVerificationScreen } from '@/account/password/AccountVerificationScreen'
