import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { format } from '@/common/dates'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { ValidityRow } from '../enquiry/ValidityRow'
import type { BunkeringOfferEditorStore } from './BunkeringOfferEditorStore'

interface QuotationValidityViewProps {
  formStore: BunkeringOfferEditorStore
  required?: boolean
  /** Shows when the offer ends that the buyer has, until another time is chosen. */
  defaultsUseOvDate?: boolean
}

/** For how long an offer holds. */
export const QuotationValidityView = observer(function QuotationValidityView({
  formStore: { validity, setValidity, storedEnd },
  required,
  defaultsUseOvDate,
}: QuotationValidityViewProps) {
  const end = (defaultsUseOvDate && storedEnd) || dayjs(serverTime()).add(validity, 'hour')
  const pattern = isChinese() ? 'YYYY年MM月DD日a hh:mm' : 'D MMM YYYY, hh:mm a'
  return (
    <Spot at="validity">
      <ValidityRow
        label={translate('BU_Quotion_Validity')}
        required={required}
        validity={validity}
        setValidity={setValidity}
      />
      <Text style={styles.end}>
        {labelled(translate('BU_valid_till'), validity ? format(end, pattern) : '---')}
      </Text>
    </Spot>
  )
})

const styles = StyleSheet.create({
  end: { ...textSmallGrey, padding: AppDimens.margin },
})
