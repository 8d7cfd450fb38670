import { observer } from 'mobx-react-lite'
import { newDate } from '@/common/dates'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { Toggle } from '@/components/inputs/Toggle'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useEntered, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { DateRow, OptionRow, PortRow } from '@/kit/form/rows'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { OpenPositionStore, PortStatus } from './OpenPositionStore'
import { ShipHead } from './ShipHead'

export interface OpenPositionParams {
  id: string
}

/** Changes where and when a ship of the company is free. */
export default observer(function OpenPositionEdit({ navigation, route }: ScreenProps<OpenPositionParams>) {
  const store = useWritten(() => new OpenPositionStore(route.params.id))
  useRefresh(() => store.record.data || store.record.load(), onOpen)
  const { status, openDate, openPort, openPortId, isSearchable } = store.position
  const enter = useEntered()
  const hide = (isHidden: boolean) => {
    enter()
    store.setHidden(isHidden)
  }
  const save = async () => {
    if (await store.save()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('ME_mybusiness_OpenPosition_commonheader_title')}
      navigation={navigation}
      store={store.record}
      foot={<BottomButton title={translate('lang_Save')} onPress={save} />}
    >
      {({ nameOfShip, shipType, countryCode }) => (
        <>
          <Section padded>
            <ShipHead name={nameOfShip} type={shipType} flag={countryCode} />
          </Section>
          <Section>
            <OptionRow
              label={translate('lang_Status')}
              options={PortStatus.map(({ value, text }) => ({ value, label: translate(text) }))}
              value={status}
              onOption={store.setStatus}
            />
            <DateRow label={translate('Open_Date')} date={newDate(openDate)} onDate={store.setDate} />
            <PortRow
              label={translate('Open_Port')}
              port={openPort ? { id: openPortId, portId: openPortId, display: openPort } : undefined}
              onPort={store.setPort}
            />
            <FieldRow
              value={translate('ME_mybusiness_OpenPosition_hidden')}
              end={
                <Toggle
                  accessibilityLabel={translate('ME_mybusiness_OpenPosition_hidden')}
                  value={isSearchable === '0'}
                  onValueChange={hide}
                />
              }
            />
          </Section>
        </>
      )}
    </RecordPage>
  )
})
