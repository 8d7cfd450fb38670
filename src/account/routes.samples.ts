/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  registerFinish: { CompanyName: 'Northern Lantern Shipping Pte. Ltd.' },
  ResetPasswordIputOTPCodeScreen: { areaCode: '86', phone: '13800000001' },
}
