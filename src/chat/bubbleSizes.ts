import { MySize } from '@/components/look/AppDimens'

export const MESSAGE_MAX_WIDTH = MySize(234)
export const CARD_MESSAGE_WIDTH = MySize(244)
