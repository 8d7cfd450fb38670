import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { dateCompare, format } from '@/common/dates'
import { formatCurrency } from '@/common/numbers'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import type { ListRow } from '../ListRow'
import { nameHint } from './OpenCargoListItemView'

interface Props {
  row: ListRow
  onPress(): void
  onInvite(): unknown
}

/** A vessel that looks for a cargo. */
export const OpenVesselListItemView = observer(function OpenVesselListItemView({
  row,
  onPress,
  onInvite,
}: Props) {
  const { countryCode, shipType, deadweight, openPort, openDate, vesselId, company } = row
  const isOpen = dateCompare(openDate, serverTime()) > 0
  return (
    <RecordCard
      title={
        <View style={styles.title}>
          <CountryFlag code={countryCode} size={24} style={styles.flag} />
          <Text style={styles.type}>{shipType}</Text>
        </View>
      }
      end={`${translate('lang_DWT')} ${formatCurrency(deadweight, 0)}`}
      actions={[
        { title: translate(isOpen ? 'INVITE_FOR_OFFER' : 'DEALT'), disabled: !isOpen, onPress: onInvite },
      ]}
      onPress={onPress}
    >
      <InfoRows
        rows={[
          { leftText: translate('CH_Open_Port'), rightText: openPort },
          { leftText: translate('chartering_opendate'), rightText: format(openDate) },
          { leftText: 'ID', rightText: vesselId },
          { leftText: translate('Posted_by'), rightText: nameHint(company?.name) },
        ]}
      />
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: AppDimens.space_min },
  flag: { height: 18 },
  type: { ...textNormalBlack, flexShrink: 1, fontWeight: AppDimens.weight_600 },
})
