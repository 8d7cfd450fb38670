/*
 * Gives a port call's account its words in eight languages: a notice for whoever has to act next,
 * and the translated refusals. Steps are written under short names in `byStep`, and `notices` is
 * built from that table once, when the module loads, by putting a common prefix before each name.
 * `refusals` stands apart from the steps and is keyed by whole English sentences.
 */
import type { NoticeWords, noticeWords } from '../../market/noticeWords'
import type { Refusals } from '../../refusals'

/**
 * Four steps point to this one object, so a reader cannot tell a first account from a repeated
 * one, and a changed word changes all four. A step that needs its own sentence needs its own
 * object in `byStep`.
 */
const submitted: NoticeWords = {
  en: 'The FDA for your port call has been submitted',
  zh: '港口使费决算账单已提交',
  ru: 'Окончательный счёт за судозаход готов',
  uk: 'Остаточний рахунок за судозахід готовий',
  vi: 'Đã có quyết toán chi phí cảng',
  id: 'Perhitungan akhir biaya pelabuhan sudah tersedia',
  fil: 'Narito na ang huling kuwenta ng pagdaong',
  hi: 'बंदरगाह खर्च का अंतिम हिसाब आ गया है',
}

/** Each says whose turn it is. */
const byStep: Record<string, NoticeWords> = {
  deliver: submitted,
  redeliver: submitted,
  settle: submitted,
  resettle: submitted,
  pay: {
    en: 'The ship owner has paid for the port call',
    zh: '船东已支付港口使费',
    ru: 'Судовладелец оплатил судозаход',
    uk: 'Судновласник оплатив судозахід',
    vi: 'Chủ tàu đã thanh toán chi phí cảng',
    id: 'Pemilik kapal telah membayar biaya pelabuhan',
    fil: 'Nagbayad na ang may-ari para sa pagdaong',
    hi: 'जहाज़ मालिक ने बंदरगाह खर्च चुका दिया है',
  },
  complete: {
    en: 'The ship owner has confirmed the FDA',
    zh: '船东已确认决算账单',
    ru: 'Судовладелец подтвердил окончательный счёт',
    uk: 'Судновласник підтвердив остаточний рахунок',
    vi: 'Chủ tàu đã xác nhận quyết toán',
    id: 'Pemilik kapal telah mengonfirmasi perhitungan akhir',
    fil: 'Kinumpirma na ng may-ari ang huling kuwenta',
    hi: 'जहाज़ मालिक ने अंतिम हिसाब की पुष्टि कर दी है',
  },
  askRevise: {
    en: 'The ship owner asks you to revise the FDA',
    zh: '船东请您修改决算账单',
    ru: 'Судовладелец просит исправить окончательный счёт',
    uk: 'Судновласник просить виправити остаточний рахунок',
    vi: 'Chủ tàu đề nghị bạn sửa quyết toán',
    id: 'Pemilik kapal meminta Anda merevisi perhitungan akhir',
    fil: 'Hinihiling ng may-ari na ayusin ang huling kuwenta',
    hi: 'जहाज़ मालिक अंतिम हिसाब में सुधार चाहता है',
  },
  requestPayment: {
    en: 'The agency requests the balance for your port call',
    zh: '代理请求支付港口使费余款',
    ru: 'Агент просит оплатить остаток за судозаход',
    uk: 'Агент просить сплатити залишок за судозахід',
    vi: 'Đại lý yêu cầu thanh toán phần còn lại',
    id: 'Agen meminta pelunasan biaya pelabuhan',
    fil: 'Hinihingi ng ahensya ang natitirang bayad',
    hi: 'एजेंसी बंदरगाह खर्च की शेष राशि माँग रही है',
  },
}

/**
 * The prefix makes the step `pay` into the key `Timeline_New_Comment.portagency.account.pay`. A
 * step that is absent from `byStep` gets no key here, and the compiler does not point it out,
 * because the table takes any string as a name.
 */
export const notices: typeof noticeWords = Object.fromEntries(
  Object.entries(byStep).map(([step, words]) => [`Timeline_New_Comment.portagency.account.${step}`, words]),
)

/**
 * The key is itself the English wording, which is why the entries have no `en`. Rewording a key
 * makes it another entry, so the sentence has to change together with the place that refuses.
 */
export const refusals: Refusals = {
  'The buyer has already paid': {
    zh: '买方已付款',
    ru: 'Покупатель уже заплатил',
    uk: 'Покупець уже сплатив',
    vi: 'Bên mua đã thanh toán',
    id: 'Pembeli sudah membayar',
    fil: 'Nakabayad na ang bumibili',
    hi: 'खरीदार भुगतान कर चुका है',
  },
  'Please enter the costs': {
    zh: '请填写费用明细',
    ru: 'Укажите расходы',
    uk: 'Вкажіть витрати',
    vi: 'Vui lòng nhập các chi phí',
    id: 'Isi biayanya terlebih dahulu',
    fil: 'Ilagay ang mga gastos',
    hi: 'कृपया खर्च भरें',
  },
}
