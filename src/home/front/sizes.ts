import { MySize } from '@/components/look/AppDimens'

/** Of the ways into the lines of business, once they stand in one line. */
export const STRIP_HEIGHT = MySize(64)
