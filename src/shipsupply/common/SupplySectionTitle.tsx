import { observer } from 'mobx-react-lite'
import { Text } from 'react-native'
import { homeTitle } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'

/** Heads what a page of another line shows of the shop. */
export const SupplySectionTitle = observer(function SupplySectionTitle() {
  return (
    <Text accessibilityRole="header" style={homeTitle}>
      {translate('HM_ConfigData_Supply_title')}
    </Text>
  )
})
