import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { PortRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import {
  CapacityOrVolumeField,
  type CargoFormProps,
  DurationField,
  LaycanRangeRow,
  PrivacyBoxes,
  TeuRangeField,
} from './CargoFormFields'

/** A vessel to be hired for some time. */
export const TimeCharterCargoForm = observer(function TimeCharterCargoForm({ store }: CargoFormProps) {
  return (
    <>
      <Section>
        <Spot at="ports">
          <PortRow
            required
            label={translate('CH_deliveryPort')}
            port={store.tcPostForm.deliveryPort}
            onPort={(port) => store.set({ deliveryPort: port })}
          />
        </Spot>
        <LaycanRangeRow store={store} labels={['CH_deliveryLaycanFrom', 'CH_deliveryLaycanTo']} />
        {store.isContainer ? <TeuRangeField store={store} /> : <CapacityOrVolumeField store={store} />}
        <DurationField store={store} />
      </Section>
      <Section>
        <PrivacyBoxes store={store} />
      </Section>
    </>
  )
})
