import type { Refusals } from '../../refusals'

/** Why ship sales do not take something. */
export const refusals: Refusals = {
  'This vessel is not available': {
    zh: '该船舶已不可用',
    ru: 'Это судно недоступно',
    uk: 'Це судно недоступне',
    vi: 'Tàu này không còn khả dụng',
    id: 'Kapal ini tidak tersedia',
    fil: 'Hindi na available ang barkong ito',
    hi: 'यह जहाज़ उपलब्ध नहीं है',
  },
  'You are selling this vessel yourself': {
    zh: '该船舶由您本人出售',
    ru: 'Вы сами продаёте это судно',
    uk: 'Ви самі продаєте це судно',
    vi: 'Chính bạn đang bán tàu này',
    id: 'Anda sendiri yang menjual kapal ini',
    fil: 'Ikaw mismo ang nagbebenta ng barkong ito',
    hi: 'यह जहाज़ आप स्वयं बेच रहे हैं',
  },
  'An enquiry needs a vessel': {
    zh: '请说明需要哪种船舶',
    ru: 'Укажите, какое судно нужно',
    uk: 'Укажіть, яке судно потрібне',
    vi: 'Vui lòng cho biết cần tàu nào',
    id: 'Sebutkan kapal yang dibutuhkan',
    fil: 'Sabihin kung anong barko ang kailangan',
    hi: 'बताएँ कि कौन-सा जहाज़ चाहिए',
  },
  'This vessel is on sale meanwhile': {
    zh: '该船舶已上架销售',
    ru: 'Это судно уже выставлено на продажу',
    uk: 'Це судно вже виставлено на продаж',
    vi: 'Tàu này đã được rao bán',
    id: 'Kapal ini sudah dijual di pasar',
    fil: 'Ibinebenta na ang barkong ito',
    hi: 'यह जहाज़ अब बिक्री पर है',
  },
  'This vessel has been sold meanwhile': {
    zh: '该船舶已售出',
    ru: 'Это судно уже продано',
    uk: 'Це судно вже продано',
    vi: 'Tàu này đã được bán',
    id: 'Kapal ini sudah terjual',
    fil: 'Naibenta na ang barkong ito',
    hi: 'यह जहाज़ बिक चुका है',
  },
  'This vessel has been withdrawn meanwhile': {
    zh: '该船舶已下架',
    ru: 'Это судно уже снято с продажи',
    uk: 'Це судно вже знято з продажу',
    vi: 'Tàu này đã được rút khỏi danh sách bán',
    id: 'Kapal ini sudah ditarik dari penjualan',
    fil: 'Inalis na sa bentahan ang barkong ito',
    hi: 'यह जहाज़ बिक्री से हटा लिया गया है',
  },
}
