/** How far the review of a name or a picture has got. */
export const USER_STATUS = {
  NOT_PROVIDED: 1,
  VERIFICATION_IN_PROGRESS: 2,
  VERIFICATION_UNSUCCESSFUL: 3,
  APPROVED: 4,
} as const

/** What an edit of the profile changes. */
export const EditType = {
  EDIT_TYPE_PHONE: 'Phone',
  EDIT_TYPE_EMAIL: 'Email',
  EDIT_TYPE_NAME: 'Name',
} as const

/** What the mobile-number screen is opened for. */
export const BindPhoneType = {
  VERIFY_PHONE_NUMBER: 1,
  CHANGE_MOBILE_NUMBER: 2,
  LINK_MOBILE_NUMBER: 3,
} as const
