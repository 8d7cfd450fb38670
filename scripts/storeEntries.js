// What both stores, and the systems themselves, tell users of the application. `app.config.js` builds it in.

/** Why each permission is wanted: the microphone, the camera, the photos, and a place for what is saved. */
const reasons = {
  en: [
    'Harborly records the voice messages that you send, and the sound of the videos that you take.',
    'Harborly sends the photos and videos that you take.',
    'Harborly sends the photos and videos that you pick.',
    'Harborly saves pictures to your album.',
  ],
  'zh-Hans': [
    'Harborly 会录制您发送的语音消息，以及您拍摄的视频的声音。',
    'Harborly 会发送您拍摄的照片和视频。',
    'Harborly 会发送您选择的照片和视频。',
    'Harborly 会将图片保存到您的相册。',
  ],
  fil: [
    'Nire-record ng Harborly ang mga voice message na ipinapadala mo at ang tunog ng mga video na kinukuha mo.',
    'Ipinapadala ng Harborly ang mga larawan at video na kinukuha mo.',
    'Ipinapadala ng Harborly ang mga larawan at video na pinipili mo.',
    'Nagse-save ang Harborly ng mga larawan sa iyong album.',
  ],
  hi: [
    'Harborly आपके भेजे जाने वाले वॉइस संदेश और आपके बनाए वीडियो की आवाज़ रिकॉर्ड करता है।',
    'Harborly आपके खींचे हुए फ़ोटो और वीडियो भेजता है।',
    'Harborly आपके चुने हुए फ़ोटो और वीडियो भेजता है।',
    'Harborly तस्वीरें आपके एल्बम में सहेजता है।',
  ],
  id: [
    'Harborly merekam pesan suara yang Anda kirim dan suara video yang Anda ambil.',
    'Harborly mengirim foto dan video yang Anda ambil.',
    'Harborly mengirim foto dan video yang Anda pilih.',
    'Harborly menyimpan gambar ke album Anda.',
  ],
  ru: [
    'Harborly записывает голосовые сообщения, которые вы отправляете, и звук видео, которые вы снимаете.',
    'Harborly отправляет фото и видео, которые вы снимаете.',
    'Harborly отправляет фото и видео, которые вы выбираете.',
    'Harborly сохраняет изображения в ваш альбом.',
  ],
  uk: [
    'Harborly записує голосові повідомлення, які ви надсилаєте, і звук відео, які ви знімаєте.',
    'Harborly надсилає фото та відео, які ви знімаєте.',
    'Harborly надсилає фото та відео, які ви вибираєте.',
    'Harborly зберігає зображення до вашого альбому.',
  ],
  vi: [
    'Harborly ghi lại tin nhắn thoại bạn gửi và âm thanh của video bạn quay.',
    'Harborly gửi ảnh và video bạn chụp hoặc quay.',
    'Harborly gửi ảnh và video bạn chọn.',
    'Harborly lưu hình ảnh vào album của bạn.',
  ],
}

const keysOf = ([microphone, camera, photos, saving]) => ({
  NSMicrophoneUsageDescription: microphone,
  NSCameraUsageDescription: camera,
  NSPhotoLibraryUsageDescription: photos,
  NSPhotoLibraryAddUsageDescription: saving,
})

/** Without a translation of their own, other languages read English. */
const permissions = keysOf(reasons.en)

/** The App Store lists the languages that stand here. */
const locales = Object.fromEntries(
  Object.entries(reasons).map(([language, texts]) => [language, { ios: keysOf(texts) }]),
)

const FOR_USE = ['AppFunctionality']
const FOR_COUNTING = ['Analytics']
/** Each batch of counts says who was signed in. */
const FOR_BOTH = [...FOR_USE, ...FOR_COUNTING]

/** What the operator's servers get to know, by the names of the App Store. README says the same for its forms. */
const collected = {
  Name: FOR_BOTH,
  EmailAddress: FOR_BOTH,
  PhoneNumber: FOR_BOTH,
  PhysicalAddress: FOR_BOTH,
  PaymentInfo: FOR_USE,
  OtherFinancialInfo: FOR_USE,
  PurchaseHistory: FOR_USE,
  EmailsOrTextMessages: FOR_USE,
  PhotosorVideos: FOR_USE,
  AudioData: FOR_USE,
  OtherUserContent: FOR_USE,
  SearchHistory: FOR_USE,
  UserID: FOR_BOTH,
  DeviceID: FOR_BOTH,
  CoarseLocation: FOR_COUNTING,
  ProductInteraction: FOR_COUNTING,
  CrashData: FOR_COUNTING,
}

const privacyManifests = {
  NSPrivacyTracking: false,
  NSPrivacyCollectedDataTypes: Object.entries(collected).map(([name, purposes]) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${name}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: purposes.map(
      (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
    ),
  })),
}

module.exports = { permissions, locales, privacyManifests }
