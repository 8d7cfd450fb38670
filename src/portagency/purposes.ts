import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { Purpose } from './records'

interface PurposeWords {
  value: Purpose
  /** Translation key. */
  title: string
  icon: PictureSource
}

/** In the order in which pages and accounts list them. */
export const purposes: readonly PurposeWords[] = [
  {
    value: 'CARGO_OPERATIONS',
    title: 'PA_cargo_operations',
    icon: images.icon.mobile_pa_cargo_operations,
  },
  {
    value: 'BUNKERING_OPERATIONS',
    title: 'PA_bunkering_operations',
    icon: images.icon.mobile_pa_bunkering_operations,
  },
  { value: 'HUSBANDRY', title: 'PA_Husbandry', icon: images.icon.mobile_pa_husbandry },
]

export const inOrder = (chosen: readonly Purpose[]) =>
  purposes.flatMap(({ value }) => (chosen.includes(value) ? value : []))

export const toggled = (chosen: readonly Purpose[], purpose: Purpose) =>
  chosen.includes(purpose) ? chosen.filter((one) => one !== purpose) : inOrder([...chosen, purpose])
