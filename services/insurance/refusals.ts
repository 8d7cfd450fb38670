import type { Refusals } from '../refusals'

/** Why the insurance desk takes an enquiry not. */
export const refusals: Refusals = {
  'Please enter the name and address of the assured': {
    zh: '请填写被保险人名称和地址',
    ru: 'Укажите, кого нужно застраховать',
    uk: 'Укажіть, кого потрібно застрахувати',
    vi: 'Vui lòng cho biết ai được bảo hiểm',
    id: 'Sebutkan siapa yang akan diasuransikan',
    fil: 'Sabihin kung sino ang ipaseseguro',
    hi: 'बताएँ कि किसका बीमा होना है',
  },
  'Please enter your contact number and email address': {
    zh: '请填写联系电话和邮箱',
    ru: 'Укажите, как с вами связаться',
    uk: 'Укажіть, як з вами зв’язатися',
    vi: 'Vui lòng cho biết cách liên hệ với bạn',
    id: 'Sebutkan cara menghubungi Anda',
    fil: 'Sabihin kung paano ka makokontak',
    hi: 'बताएँ कि आपसे कैसे संपर्क किया जाए',
  },
  'The insurance cannot start in the past': {
    zh: '保险起始日期不能早于今天',
    ru: 'Страхование не может начаться в прошлом',
    uk: 'Страхування не може початися в минулому',
    vi: 'Bảo hiểm không thể bắt đầu trong quá khứ',
    id: 'Asuransi tidak dapat dimulai di masa lalu',
    fil: 'Hindi puwedeng magsimula sa nakaraan ang insurance',
    hi: 'बीमा बीती हुई तारीख़ से शुरू नहीं हो सकता',
  },
}
