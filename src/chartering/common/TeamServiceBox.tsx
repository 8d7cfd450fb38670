import { observer } from 'mobx-react-lite'
import { translate } from '@/i18n/translate'
import { COMM_VALUE, type CommValue } from '../records'
import { HelpedBox } from './HelpedBox'

interface TeamServiceBoxProps {
  value: CommValue
  onChange(value: CommValue): void
}

/** Whether the platform's chartering team speaks for whoever posts this. */
export const TeamServiceBox = observer(function TeamServiceBox({ value, onChange }: TeamServiceBoxProps) {
  const isChosen = value === COMM_VALUE.Comm
  return (
    <HelpedBox
      checked={isChosen}
      label={translate('CH_hrb_chartering_team_service')}
      help={translate('CH_hrb_chartering_team_service_tips')}
      onPress={() => onChange(isChosen ? COMM_VALUE.NoComm : COMM_VALUE.Comm)}
    />
  )
})
