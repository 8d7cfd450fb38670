import type { Deal } from '../../market/deals'
import { type NoticeKind, noticeWords } from '../../market/noticeWords'
import type { Refusals } from '../../refusals'

const { Order_Checkout, Quotation_Sent, RFQ_New_Private, Timeline_New_Comment } = noticeWords

export const notices: typeof noticeWords = {
  RFQ_New_Public: RFQ_New_Private,
  Ship_Supply_Quotation_Verified: Quotation_Sent,
  Ship_Supply_start_order: Timeline_New_Comment,
  Ship_Supply_Enquiry_Verified: {
    en: 'Your request has been sent',
    zh: '您的询价已发送',
    ru: 'Ваш запрос отправлен',
    uk: 'Ваш запит надіслано',
    vi: 'Yêu cầu của bạn đã được gửi',
    id: 'Permintaan Anda telah dikirim',
    fil: 'Naipadala na ang iyong kahilingan',
    hi: 'आपका अनुरोध भेज दिया गया है',
  },
  Ship_Supply_Accept_Quotation_Verified: {
    en: 'Your order has been placed, and can be paid',
    zh: '您的订单已生成，可以付款',
    ru: 'Ваш заказ оформлен, его можно оплатить',
    uk: 'Ваше замовлення оформлено, його можна оплатити',
    vi: 'Đơn hàng của bạn đã được đặt và có thể thanh toán',
    id: 'Pesanan Anda telah dibuat dan dapat dibayar',
    fil: 'Nailagay na ang iyong order at maaari nang bayaran',
    hi: 'आपका ऑर्डर दे दिया गया है और उसका भुगतान किया जा सकता है',
  },
  'Ship_Supply_start_order.order': {
    en: 'You have placed an order',
    zh: '您已下单',
    ru: 'Вы оформили заказ',
    uk: 'Ви оформили замовлення',
    vi: 'Bạn đã đặt một đơn hàng',
    id: 'Anda telah membuat pesanan',
    fil: 'Naglagay ka ng order',
    hi: 'आपने एक ऑर्डर दिया है',
  },
  Order_Confirmed: {
    en: 'The buyer has confirmed an order',
    zh: '买方已确认订单',
    ru: 'Покупатель подтвердил заказ',
    uk: 'Покупець підтвердив замовлення',
    vi: 'Người mua đã xác nhận đơn hàng',
    id: 'Pembeli telah mengonfirmasi pesanan',
    fil: 'Kinumpirma ng mamimili ang order',
    hi: 'खरीदार ने ऑर्डर की पुष्टि कर दी है',
  },
  Order_Updated: Timeline_New_Comment,
  'Quotation_Countered.order': Order_Checkout,
  'Quotation_Closed.reject': {
    en: 'The buyer has declined your offer',
    zh: '买方未接受您的报价',
    ru: 'Покупатель отклонил ваше предложение',
    uk: 'Покупець відхилив вашу пропозицію',
    vi: 'Người mua đã từ chối báo giá của bạn',
    id: 'Pembeli menolak penawaran Anda',
    fil: 'Tinanggihan ng mamimili ang iyong alok',
    hi: 'खरीदार ने आपका प्रस्ताव अस्वीकार कर दिया',
  },
}

const PAGES: { [Kind in NoticeKind]?: string } = {
  Ship_Supply_Enquiry_Verified: 'enquiry',
  Ship_Supply_Quotation_Verified: 'quotation',
  Ship_Supply_Accept_Quotation_Verified: 'order',
  Ship_Supply_start_order: 'order',
}

/** Which page a notice opens. There, a quotation is known by the id of its request. */
export function noticeOf({ id, requestId }: Deal, kind: NoticeKind) {
  const orderType = PAGES[kind]
  const ids = requestId ? { orderId: id, quotationId: requestId } : { quotationId: id }
  return orderType ? { application: 'ERP', orderType, ...ids } : {}
}

export const refusals: Refusals = {
  'Another supplier has already answered': {
    zh: '其他供应商已经报价',
    ru: 'Другой поставщик уже ответил',
    uk: 'Інший постачальник уже відповів',
    vi: 'Một nhà cung cấp khác đã trả lời',
    id: 'Pemasok lain sudah menjawab',
    fil: 'May ibang supplier na sumagot na',
    hi: 'किसी अन्य आपूर्तिकर्ता ने पहले ही उत्तर दे दिया है',
  },
  'This is your own product.': {
    zh: '这是您自己的商品。',
    ru: 'Это ваш собственный товар.',
    uk: 'Це ваш власний товар.',
    vi: 'Đây là sản phẩm của bạn.',
    id: 'Ini produk Anda sendiri.',
    fil: 'Sarili ninyong produkto ito.',
    hi: 'यह आपका अपना उत्पाद है।',
  },
  'This product is no longer sold': {
    zh: '该商品已停售',
    ru: 'Этот товар больше не продаётся',
    uk: 'Цей товар більше не продається',
    vi: 'Sản phẩm này không còn được bán',
    id: 'Produk ini sudah tidak dijual',
    fil: 'Hindi na ibinebenta ang produktong ito',
    hi: 'यह उत्पाद अब नहीं बिकता',
  },
  'This is no longer offered': {
    zh: '该商品或服务已停售',
    ru: 'Это больше не предлагается',
    uk: 'Це більше не пропонується',
    vi: 'Mặt hàng này không còn được cung cấp',
    id: 'Ini sudah tidak ditawarkan',
    fil: 'Hindi na ito inaalok',
    hi: 'यह अब उपलब्ध नहीं है',
  },
  'This is no longer in your cart': {
    zh: '该商品已不在购物车中',
    ru: 'Этого больше нет в вашей корзине',
    uk: 'Цього більше немає у вашому кошику',
    vi: 'Mặt hàng này không còn trong giỏ hàng của bạn',
    id: 'Ini sudah tidak ada di keranjang Anda',
    fil: 'Wala na ito sa iyong cart',
    hi: 'यह अब आपके कार्ट में नहीं है',
  },
  'A product is no longer sold at this price. Please check your cart': {
    zh: '有商品已不再按此价格出售，请查看购物车',
    ru: 'Товар больше не продаётся по этой цене. Проверьте корзину',
    uk: 'Товар більше не продається за цією ціною. Перевірте кошик',
    vi: 'Một sản phẩm không còn bán với giá này. Vui lòng xem lại giỏ hàng',
    id: 'Ada produk yang tidak dijual lagi dengan harga ini. Silakan periksa keranjang Anda',
    fil: 'May produktong hindi na ibinebenta sa presyong ito. Tingnan ang iyong cart',
    hi: 'एक उत्पाद अब इस क़ीमत पर नहीं मिलता। कृपया अपना कार्ट देखें',
  },
  'Cash on delivery is no longer available for this order': {
    zh: '此订单已不能货到付款',
    ru: 'Этот заказ уже нельзя оплатить при доставке',
    uk: 'Це замовлення вже не можна оплатити при доставці',
    vi: 'Đơn hàng này không còn được thanh toán khi nhận hàng',
    id: 'Pesanan ini tidak bisa lagi dibayar saat pengiriman',
    fil: 'Hindi na maaaring bayaran sa paghahatid ang order na ito',
    hi: 'इस ऑर्डर का भुगतान अब डिलीवरी पर नहीं किया जा सकता',
  },
  'Your payment is being checked': {
    zh: '您的付款正在确认中',
    ru: 'Ваш платёж проверяется',
    uk: 'Ваш платіж перевіряється',
    vi: 'Khoản thanh toán của bạn đang được kiểm tra',
    id: 'Pembayaran Anda sedang diperiksa',
    fil: 'Sinusuri pa ang iyong bayad',
    hi: 'आपके भुगतान की जाँच हो रही है',
  },
  'Cash on delivery has not been approved yet': {
    zh: '货到付款尚未获批',
    ru: 'Оплата при доставке ещё не одобрена',
    uk: 'Оплату при доставці ще не схвалено',
    vi: 'Thanh toán khi nhận hàng chưa được duyệt',
    id: 'Pembayaran saat pengiriman belum disetujui',
    fil: 'Hindi pa naaaprubahan ang pagbabayad sa paghahatid',
    hi: 'डिलीवरी पर भुगतान को अभी मंज़ूरी नहीं मिली है',
  },
}
