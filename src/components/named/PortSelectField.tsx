/*
 * Shows the chosen port's name in a SelectRow and opens the port list screen on a press. The
 * choice goes straight to setSelectedPort, handed over as a route parameter; nothing is kept here,
 * so the caller must pass the new portName back.
 */
import { observer } from 'mobx-react-lite'
import type { Port } from '@/core/api/ports'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { SelectRow, type SelectRowProps } from './SelectRow'

export interface PortSelectFieldProps extends Omit<SelectRowProps, 'ref' | 'text' | 'onPress'> {
  portName?: string
  setSelectedPort(port: Port): void
  navigation: Pick<ScreenNavigation, 'navigate'>
}

export const PortSelectField = observer(function PortSelectField({
  portName,
  setSelectedPort,
  navigation,
  label = translate('lang_Port'),
  ...row
}: PortSelectFieldProps) {
  return (
    <SelectRow
      {...row}
      label={label}
      text={portName}
      onPress={() => navigation.navigate('BunkerPortSelectList', { selectCallBack: setSelectedPort })}
    />
  )
})
