import { banner } from './firstScreen'
import { asFunction, blue, grey, ink, onFirstUse, own, pale, white } from './paint'

export const home = onFirstUse({
  feed_back: () => blue(require('@mdi/svg/svg/message-draw.svg')),
  home_activity_icon_bg: () => own(require('@/resource/images/backgrounds/belt.svg')),
  home_activity_icon_new: () => own(require('@/resource/images/labels/new.svg')),
  home_date_blue: () => blue(require('@mdi/svg/svg/calendar-month-outline.svg')),
  home_default_banner_ch: () => asFunction(banner.chinese),
  home_default_banner_en: () => asFunction(banner.english),
  home_Mask_Group: () => own(require('@/resource/images/backgrounds/sea.svg')),
  home_my_task_down_arrow: () => blue(require('@mdi/svg/svg/menu-down.svg')),
  home_my_task_next: () => blue(require('@mdi/svg/svg/chevron-right.svg')),
  home_to_top: () => blue(require('@mdi/svg/svg/arrow-up-circle.svg')),
  home_vessel_blue: () => blue(require('@mdi/svg/svg/ferry.svg')),
  home_vessel_volume_blue: () => asFunction(blue(require('@mdi/svg/svg/weight.svg'))),
  see: () => grey(require('@mdi/svg/svg/eye-outline.svg')),
  see_half: () => grey(require('@mdi/svg/svg/eye-off-outline.svg')),
})

export const im = onFirstUse({
  im_audio_cancel: () => asFunction(white(require('@mdi/svg/svg/close-circle-outline.svg'))),
  im_audio_recording: () => asFunction(white(require('@mdi/svg/svg/microphone.svg'))),
  im_button_camera: () => asFunction(ink(require('@mdi/svg/svg/camera-outline.svg'))),
  im_button_files: () => asFunction(ink(require('@mdi/svg/svg/folder-outline.svg'))),
  im_button_photo: () => asFunction(ink(require('@mdi/svg/svg/image-outline.svg'))),
  im_chat_group_add: () => asFunction(pale(require('@mdi/svg/svg/plus-box-outline.svg'))),
  im_chat_group_remove: () => asFunction(pale(require('@mdi/svg/svg/minus-box-outline.svg'))),
  im_chat_list_Add: () => asFunction(ink(require('@mdi/svg/svg/plus-circle-outline.svg'))),
  im_customer_service: () => asFunction(blue(require('@mdi/svg/svg/face-agent.svg'))),
  im_forward: () => asFunction(white(require('@mdi/svg/svg/share-outline.svg'))),
  im_keyboard: () => asFunction(ink(require('@mdi/svg/svg/keyboard-outline.svg'))),
  im_message_card_placeholder: () => asFunction(own(require('@/resource/images/placeholders/picture.svg'))),
  im_message_card_placeholder_s: () => asFunction(own(require('@/resource/images/placeholders/picture.svg'))),
  im_microphone: () => asFunction(ink(require('@mdi/svg/svg/microphone-outline.svg'))),
  im_recall: () => asFunction(white(require('@mdi/svg/svg/undo-variant.svg'))),
  im_select_more: () => asFunction(white(require('@mdi/svg/svg/checkbox-multiple-marked-outline.svg'))),
  video_start: () => asFunction(white(require('@mdi/svg/svg/pause.svg'))),
  video_stop: () => asFunction(white(require('@mdi/svg/svg/play.svg'))),
})

export const star = onFirstUse({
  star_unit_0: () => asFunction(own(require('@/resource/images/stars/0.svg'))),
  star_unit_1: () => asFunction(own(require('@/resource/images/stars/1.svg'))),
  star_unit_2: () => asFunction(own(require('@/resource/images/stars/2.svg'))),
  star_unit_3: () => asFunction(own(require('@/resource/images/stars/3.svg'))),
  star_unit_4: () => asFunction(own(require('@/resource/images/stars/4.svg'))),
  star_unit_5: () => asFunction(own(require('@/resource/images/stars/5.svg'))),
  star_unit_6: () => asFunction(own(require('@/resource/images/stars/6.svg'))),
  star_unit_7: () => asFunction(own(require('@/resource/images/stars/7.svg'))),
  star_unit_8: () => asFunction(own(require('@/resource/images/stars/8.svg'))),
  star_unit_9: () => asFunction(own(require('@/resource/images/stars/9.svg'))),
  star_unit_10: () => asFunction(own(require('@/resource/images/stars/10.svg'))),
})
