/*
 * Lets a guest choose vessel type, port and laycan period for the list of enquiries. The choices
 * go into a draft that starts as a copy of the shared filter. Confirm leaves the page and hands
 * the draft to the caller's onResult, while going back without it drops the draft. Clearing
 * empties just the draft, so it too needs Confirm to reach the list.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { VESSEL_TYPE_LABEL_KEYS } from '@/common/VesselTypes'
import { ActionBar } from '@/components/buttons/ActionBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { OptionRow, PeriodRows, PortRow } from '@/kit/form/rows'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { EnquiryFilterStore, enquiryFilter } from './EnquiryFilterStore'

export interface EnquiryFilterParams {
  /**
   * Gets the draft store itself; a caller that has its own filter copies the values over, as take
   * does.
   */
  onResult?(filter: EnquiryFilterStore): void
}

/**
 * The empty value stands for all types and is stored as undefined. As a function it translates
 * anew at each rendering.
 */
const sectors = () =>
  [{ labelKey: 'lang_All', value: '' }, ...VESSEL_TYPE_LABEL_KEYS].map(({ labelKey, value }) => ({
    label: translate(labelKey),
    value,
  }))

/** The list knows nothing of what is chosen until it is confirmed. */
function begin() {
  const filter = new EnquiryFilterStore()
  filter.take(enquiryFilter)
  return filter
}

export default observer(function EnquiryFilterScreen({
  navigation,
  route,
}: ScreenProps<EnquiryFilterParams | undefined>) {
  // Passed uncalled, so React runs begin once and later renderings keep the same draft.
  const [filter] = useState(begin)
  const confirm = () => {
    navigation.goBack()
    route.params?.onResult?.(filter)
  }
  return (
    <RecordPage
      title={translate('lang_filter')}
      navigation={navigation}
      foot={
        <ActionBar
          actions={[
            { title: translate('lang_clearAll'), onPress: filter.resetFilter },
            { title: translate('lang_Confirm'), onPress: confirm },
          ]}
        />
      }
    >
      <Section>
        <OptionRow
          label={translate('lang_Vessel_Type')}
          options={sectors()}
          value={filter.vesselType ?? ''}
          onOption={filter.onVesselTypeSelect}
        />
        <PortRow
          label={translate('CH_load_delivery_port')}
          placeholder={translate('lang_All')}
          port={filter.selectedPort}
          onPort={filter.setSelectedPort}
        />
        <PeriodRows
          labels={[translate('CH_laycan_from'), translate('CH_laycan_to')]}
          from={filter.laycanFrom}
          to={filter.laycanTo}
          onFrom={filter.setLaycanFrom}
          onTo={filter.setLaycanTo}
        />
      </Section>
    </RecordPage>
  )
})
