import { MySize } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import type { ChosenVessel } from './VesselChoice'
import { VesselPicker } from './VesselPicker'

/** Answers the vessel that the user chooses, or nothing. One without an `id` is in no fleet yet, as far as is known. */
export const openVesselPicker = (selectedId?: string) =>
  new Promise<ChosenVessel | undefined>((resolve) => {
    let chosen: ChosenVessel | undefined
    const sheet = openSheet(
      () => (
        <VesselPicker
          selectedId={selectedId}
          onChoice={(vessel) => {
            chosen = vessel
            sheet.close()
          }}
        />
      ),
      { title: translate('lang_select_vessel'), top: MySize(80), onClose: () => resolve(chosen) },
    )
  })
