import { observer } from 'mobx-react-lite'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SelectRow, type SelectRowProps } from './SelectRow'

export interface PortSelectFieldProps<Port> extends Omit<SelectRowProps, 'ref' | 'text' | 'onPress'> {
  portName?: string
  setSelectedPort(port: Port): void
  navigation: Pick<ScreenNavigation, 'navigate'>
}

export const PortSelectField = observer(function PortSelectField<Port>({
  portName,
  setSelectedPort,
  navigation,
  label = translate('lang_Port'),
  ...row
}: PortSelectFieldProps<Port>) {
  return (
    <SelectRow
      {...row}
      label={label}
      text={portName}
      onPress={() => navigation.navigate('BunkerPortSelectList', { selectCallBack: setSelectedPort })}
    />
  )
})
