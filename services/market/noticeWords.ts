import type { NotificationTypeEnum } from '@/chat/notifications/NotificationStore'

export type NoticeKind = keyof typeof NotificationTypeEnum

/** In the language of whoever reads it, or else in English. */
export type NoticeWords = Record<'en' | 'zh' | 'ru' | 'uk' | 'vi' | 'id' | 'fil' | 'hi', string>

const REQUEST_CHANGED: NoticeWords = {
  en: 'The buyer has changed the request',
  zh: '买方已修改询价',
  ru: 'Покупатель изменил запрос',
  uk: 'Покупець змінив запит',
  vi: 'Người mua đã sửa yêu cầu',
  id: 'Pembeli telah mengubah permintaan',
  fil: 'Binago ng mamimili ang kahilingan',
  hi: 'खरीदार ने अनुरोध बदल दिया है',
}

/**
 * What the other side of a step reads. The application opens the record by the kind. A business enters its own, where one
 * kind tells of several steps also by step: "Chartering_Updated.recap". A kind that other lines use too is followed by that of
 * the record: "Timeline_New_Comment.portagency.account.deliver".
 */
export const noticeWords: { [Kind in NoticeKind | `${NoticeKind}.${string}`]?: NoticeWords } = {
  RFQ_New_Private: {
    en: 'You are asked for an offer',
    zh: '您收到新的询价',
    ru: 'Вас просят сделать предложение',
    uk: 'Вас просять зробити пропозицію',
    vi: 'Bạn được mời báo giá',
    id: 'Anda diminta membuat penawaran',
    fil: 'Hinihingan ka ng alok',
    hi: 'आपसे प्रस्ताव माँगा गया है',
  },
  'RFQ_New_Private.changed': REQUEST_CHANGED,
  'RFQ_New_Private.hear': REQUEST_CHANGED,
  RFQ_Expired: {
    en: 'Your request has expired. You can renew it',
    zh: '您的询价已过期，可修改后重新发出',
    ru: 'Срок вашего запроса истёк. Его можно продлить',
    uk: 'Термін вашого запиту минув. Його можна подовжити',
    vi: 'Yêu cầu của bạn đã hết hạn. Bạn có thể gia hạn',
    id: 'Permintaan Anda telah berakhir. Anda dapat memperbaruinya',
    fil: 'Nag-expire na ang iyong kahilingan. Maaari mo itong i-renew',
    hi: 'आपके अनुरोध की अवधि समाप्त हो गई है। आप इसे नवीनीकृत कर सकते हैं',
  },
  RFQ_Interested: {
    en: 'A supplier is interested',
    zh: '有供应商感兴趣',
    ru: 'Поставщик заинтересован',
    uk: 'Постачальник зацікавлений',
    vi: 'Một nhà cung cấp quan tâm',
    id: 'Ada pemasok yang berminat',
    fil: 'May interesadong supplier',
    hi: 'एक आपूर्तिकर्ता की रुचि है',
  },
  Quotation_Sent: {
    en: 'A supplier has made an offer',
    zh: '供应商已报价',
    ru: 'Поставщик сделал предложение',
    uk: 'Постачальник зробив пропозицію',
    vi: 'Một nhà cung cấp đã báo giá',
    id: 'Pemasok telah mengirim penawaran',
    fil: 'May alok na ang isang supplier',
    hi: 'एक आपूर्तिकर्ता ने प्रस्ताव भेजा है',
  },
  Quotation_Updated: {
    en: 'A supplier has changed an offer',
    zh: '供应商已修改报价',
    ru: 'Поставщик изменил предложение',
    uk: 'Постачальник змінив пропозицію',
    vi: 'Một nhà cung cấp đã sửa báo giá',
    id: 'Pemasok telah mengubah penawaran',
    fil: 'Binago ng supplier ang alok',
    hi: 'एक आपूर्तिकर्ता ने प्रस्ताव बदला है',
  },
  Quotation_Appointed: {
    en: 'Your offer has been accepted',
    zh: '您的报价已被接受',
    ru: 'Ваше предложение принято',
    uk: 'Вашу пропозицію прийнято',
    vi: 'Báo giá của bạn đã được chấp nhận',
    id: 'Penawaran Anda diterima',
    fil: 'Tinanggap ang iyong alok',
    hi: 'आपका प्रस्ताव स्वीकार हो गया है',
  },
  Quotation_Closed: {
    en: 'Another offer has been accepted',
    zh: '买方接受了其他报价',
    ru: 'Принято другое предложение',
    uk: 'Прийнято іншу пропозицію',
    vi: 'Một báo giá khác đã được chấp nhận',
    id: 'Penawaran lain telah diterima',
    fil: 'Ibang alok ang tinanggap',
    hi: 'कोई दूसरा प्रस्ताव स्वीकार हुआ है',
  },
  'Quotation_Closed.withdrawn': {
    en: 'The buyer has cancelled the request',
    zh: '买方已取消询价',
    ru: 'Покупатель отменил запрос',
    uk: 'Покупець скасував запит',
    vi: 'Người mua đã hủy yêu cầu',
    id: 'Pembeli telah membatalkan permintaan',
    fil: 'Kinansela ng mamimili ang kahilingan',
    hi: 'खरीदार ने अनुरोध रद्द कर दिया है',
  },
  Quotation_Countered: {
    en: 'You have accepted an offer',
    zh: '您已接受报价',
    ru: 'Вы приняли предложение',
    uk: 'Ви прийняли пропозицію',
    vi: 'Bạn đã chấp nhận một báo giá',
    id: 'Anda telah menerima penawaran',
    fil: 'Tinanggap mo ang isang alok',
    hi: 'आपने एक प्रस्ताव स्वीकार किया है',
  },
  Order_Checkout: {
    en: 'You have a new order',
    zh: '您收到新订单',
    ru: 'У вас новый заказ',
    uk: 'У вас нове замовлення',
    vi: 'Bạn có đơn hàng mới',
    id: 'Anda mendapat pesanan baru',
    fil: 'May bago kang order',
    hi: 'आपको एक नया ऑर्डर मिला है',
  },
  Timeline_New_Comment: {
    en: 'There is an update on your order',
    zh: '您的订单有新动态',
    ru: 'Есть новости о вашем заказе',
    uk: 'Є новини про ваше замовлення',
    vi: 'Đơn hàng của bạn có tin mới',
    id: 'Ada kabar baru tentang pesanan Anda',
    fil: 'May balita sa iyong order',
    hi: 'आपके ऑर्डर की नई जानकारी है',
  },
  Timeline_New_Attachment: {
    en: 'There are new documents for your order',
    zh: '您的订单有新文件',
    ru: 'К вашему заказу есть новые документы',
    uk: 'До вашого замовлення є нові документи',
    vi: 'Đơn hàng của bạn có tài liệu mới',
    id: 'Ada dokumen baru untuk pesanan Anda',
    fil: 'May bagong dokumento para sa iyong order',
    hi: 'आपके ऑर्डर के नए दस्तावेज़ हैं',
  },
}
