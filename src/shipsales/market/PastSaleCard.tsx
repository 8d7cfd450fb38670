import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatDay } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { InfoRows } from '@/kit/record/InfoRows'
import type { PastSale } from '../records'

/** Where the ship is now. */
const findOnMap = (query: string) =>
  NavigationService.navigate('VESSEL_PORT_SEARCH', { action: translate('lang_vessel_search'), query })

/** What a ship was sold for, when and to whom. */
export const PastSaleCard = observer(function PastSaleCard({ sale }: { sale: PastSale }) {
  const { title, priceDisplay, transactionDateDiff, transactionDateTime, vesselName, buyer } = sale
  return (
    <RecordCard>
      <Text numberOfLines={2} style={cardTitle}>
        {title || EMPTY_PLACEHOLDER}
      </Text>
      <View style={styles.line}>
        <Text style={styles.price}>{priceDisplay}</Text>
        <View style={styles.time}>
          <Picture source={images.snp.time} size={14} />
          <Text style={textSmallGrey}>{transactionDateDiff}</Text>
        </View>
      </View>
      <InfoRows
        rows={[
          {
            leftText: translate('SP_vessel_name_list'),
            rightText: vesselName,
            onPress: vesselName ? () => findOnMap(vesselName) : undefined,
          },
          { leftText: translate('SP_buyer_name'), rightText: buyer || translate('SP_undisclosed') },
          { leftText: translate('SP_transaction_date'), rightText: formatDay(transactionDateTime) },
        ]}
      />
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', flexWrap: 'wrap' },
  price: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.red,
  },
  time: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
})
