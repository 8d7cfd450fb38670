import type { noticeWords } from '../../market/noticeWords'
import type { Refusals } from '../../refusals'

export const notices: typeof noticeWords = {
  MS_Site_ms_enquiry_quoted: {
    en: 'Your service enquiry has been quoted',
    zh: '您的服务询价已有报价',
    ru: 'По вашему запросу на услугу есть цена',
    uk: 'На ваш запит щодо послуги є ціна',
    vi: 'Yêu cầu dịch vụ của bạn đã có báo giá',
    id: 'Permintaan layanan Anda sudah mendapat harga',
    fil: 'May presyo na ang hiling mong serbisyo',
    hi: 'आपके सेवा अनुरोध का मूल्य आ गया है',
  },
  MS_Site_ms_enquiry_paid: {
    en: 'Your service order is paid, and the work is being arranged',
    zh: '您的服务订单已付款，正在安排作业',
    ru: 'Ваш заказ на услугу оплачен, работа идёт',
    uk: 'Ваше замовлення послуги оплачено, робота триває',
    vi: 'Đơn dịch vụ của bạn đã thanh toán và đang được thực hiện',
    id: 'Pesanan layanan Anda sudah dibayar dan sedang dikerjakan',
    fil: 'Bayad na ang order mong serbisyo at ginagawa na ito',
    hi: 'आपके सेवा ऑर्डर का भुगतान हो गया है और काम चल रहा है',
  },
  MS_Site_ms_enquiry_completed: {
    en: 'The service has been completed. Please confirm it',
    zh: '作业已完成，请确认',
    ru: 'Работа выполнена. Подтвердите её',
    uk: 'Роботу виконано. Підтвердьте її',
    vi: 'Công việc đã xong. Vui lòng xác nhận',
    id: 'Pekerjaan selesai. Silakan konfirmasi',
    fil: 'Tapos na ang trabaho. Pakikumpirma ito',
    hi: 'काम पूरा हो गया है। कृपया पुष्टि करें',
  },
  MS_Site_ms_enquiry_closed: {
    en: 'Your service order is closed. You can review it',
    zh: '您的服务订单已关闭，可以评价',
    ru: 'Ваш заказ на услугу закрыт. Можно оставить отзыв',
    uk: 'Ваше замовлення послуги закрито. Можна залишити відгук',
    vi: 'Đơn dịch vụ của bạn đã đóng. Bạn có thể đánh giá',
    id: 'Pesanan layanan Anda sudah ditutup. Anda dapat mengulasnya',
    fil: 'Sarado na ang order mong serbisyo. Maaari mo itong i-review',
    hi: 'आपका सेवा ऑर्डर बंद हो गया है। आप समीक्षा लिख सकते हैं',
  },
}

export const refusals: Refusals = {
  'A document is missing. Please add it': {
    zh: '缺少文件，请补充',
    ru: 'Не хватает документа. Добавьте его',
    uk: 'Бракує документа. Додайте його',
    vi: 'Thiếu một giấy tờ. Vui lòng bổ sung',
    id: 'Ada dokumen yang kurang. Silakan tambahkan',
    fil: 'May kulang na papeles. Pakidagdag ito',
    hi: 'एक दस्तावेज़ कम है। कृपया उसे जोड़ें',
  },
  'This endorsement is not issued for this rank': {
    zh: '该职务不能申请此类背书',
    ru: 'Для этой должности такого подтверждения нет',
    uk: 'Для цієї посади такого підтвердження немає',
    vi: 'Chức danh này không thể có loại xác nhận đó',
    id: 'Jabatan ini tidak dapat memperoleh pengesahan tersebut',
    fil: 'Hindi makukuha ng ranggong ito ang ganitong endorsement',
    hi: 'इस पद को ऐसा एंडोर्समेंट नहीं मिल सकता',
  },
  'A service is no longer offered at this price. Please choose it again': {
    zh: '有服务已不再按此价格提供，请重新选择',
    ru: 'Услуга больше не предлагается по этой цене. Выберите её снова',
    uk: 'Послугу більше не пропонують за цією ціною. Виберіть її знову',
    vi: 'Một dịch vụ không còn ở mức giá này. Vui lòng chọn lại',
    id: 'Ada layanan yang tidak ditawarkan lagi dengan harga ini. Silakan pilih lagi',
    fil: 'May serbisyong hindi na inaalok sa presyong ito. Piliin itong muli',
    hi: 'एक सेवा अब इस क़ीमत पर नहीं मिलती। कृपया उसे फिर से चुनें',
  },
}
