import { observer } from 'mobx-react-lite'
import { formatCurrency } from '@/common/numbers'
import { FieldRow } from '@/components/inputs/FieldRow'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { CargoApi } from '../api/CargoApi'
import { openCargoName } from '../common/openCargoName'
import { openVesselPicker } from '../fleet/openVesselPicker'
import type { MakeOffer } from './MakeOffer'
import { ParticularRows } from './ParticularRows'

interface VesselTermsProps {
  store: MakeOffer
  /** Of the cargo. */
  sector: string
}

/** The vessel that is offered, what it carried last, and its papers. */
export const VesselTerms = observer(function VesselTerms({ store, sector }: VesselTermsProps) {
  const { draft, vessel } = store
  const choose = async () => {
    const chosen = await openVesselPicker(draft.vesselId)
    if (chosen) store.setVessel(chosen)
  }
  const chooseCargo = async () => {
    const chosen = await openCargoName({
      title: translate('CH_last_cargo'),
      sector,
      name: draft.lastCargo,
      findNames: CargoApi.findLastCargoByWords,
      clearText: translate('lang_Clear'),
    })
    if (chosen) store.set({ lastCargo: chosen.cargoName })
  }
  const particulars = [
    vessel?.dwt && `${formatCurrency(vessel.dwt, 0)} ${translate('lang_DWT_unit')}`,
    vessel?.buildYear,
  ]
  return (
    <Section title={translate('CH_Vessel')}>
      <Spot at="vessel">
        <FieldRow
          required
          layout="above"
          frame="line"
          label={translate('CH_tools_vessel_name')}
          value={draft.vesselName}
          placeholder={translate('CH_Select')}
          extra={particulars.filter(Boolean).join(' · ')}
          onPress={() => void choose()}
        />
      </Spot>
      <FieldRow
        layout="above"
        frame="line"
        label={translate('CH_last_cargo')}
        value={draft.lastCargo}
        placeholder={translate('CH_Select')}
        onPress={() => void chooseCargo()}
      />
      <ParticularRows store={store} />
      <Spot at="documents">
        <DocumentUploadSection
          documentObservable={store.files}
          headerTitleText={translate('CH_Please_upload_ship_particulars_here')}
          hint={translate('CH_Supported_title_format')}
          uploadBtnText={translate('CH_button_upload')}
        />
      </Spot>
    </Section>
  )
})
