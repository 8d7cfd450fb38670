import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { CapacityOrVolumeField, type CargoFormProps, LaycanRangeRow, PrivacyBoxes } from './CargoFormFields'
import { CargoNameField } from './CargoNameField'

/** A cargo to be carried from port to port. */
export const VoyageCharterCargoForm = observer(function VoyageCharterCargoForm({ store }: CargoFormProps) {
  const { loadingPort, dischargingPort } = store.vcPostForm
  return (
    <>
      <Section>
        <Spot at="ports">
          <PortRow
            required
            label={translate('CH_financing_application_loadingp')}
            port={loadingPort}
            onPort={(port) => store.set({ loadingPort: port })}
          />
          <PortRow
            required
            label={translate('CH_dischargingport')}
            port={dischargingPort}
            onPort={(port) => store.set({ dischargingPort: port })}
          />
        </Spot>
        <LaycanRangeRow beside store={store} labels={['CH_Laycan_From', 'CH_Laycan_To']} />
        <CargoNameField store={store} />
        <CapacityOrVolumeField store={store} />
      </Section>
      <Section>
        <PrivacyBoxes store={store} />
      </Section>
    </>
  )
})
