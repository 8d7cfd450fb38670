import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { piecesOf } from '@/common/pinyin'
import { VesselType } from '@/common/VesselTypes'
import { Button } from '@/components/buttons/Button'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { cardTitle, textNormalGrey, textNormalWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { AnalyticsModuleName, logCustomEvent, logScreenView } from '@/core/analytics/analytics'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { MarketFigures } from '../common/MarketFigures'
import { chooseContact } from './chooseContact'

const tap = { screenClass: 'MyFound', moduleName: AnalyticsModuleName.CHARTERING }

const PAGE = 'CharteringMatchDefaultPage'
const countButton = (button: string) =>
  void logCustomEvent({ name: `${PAGE}_ClickButton`, params: { button } })

/** "Powered by real-time smart matching", with its end in another colour. */
const Claim = ({ start, end }: { start: string; end: string }) => (
  <Text style={styles.promise}>
    {start}
    <Text style={styles.stressed}>{end}</Text>
  </Text>
)

/** For whoever has neither a vessel nor a cargo on the market: what posting one brings. */
export const SmartMatching = observer(function SmartMatching({
  navigation,
}: {
  navigation: ScreenNavigation
}) {
  useEffect(() => void logScreenView(PAGE, PAGE), [])
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Claim start={translate('CH_match_powered_by')} end={translate('CH_real_time_smart_matching')} />
      <Claim start={translate('CH_match_zero_commission')} end={translate('CH_up_to')} />
      <Text style={styles.line}>
        {piecesOf(translate('CH_match_join_consolidated'), translate('CH_exclusive_network')).map(
          (part, index) =>
            index % 2 ? (
              <Text key={part} style={styles.stressed}>
                {part}
              </Text>
            ) : (
              part
            ),
        )}
      </Text>
      <Picture source={images.chartering.match_map()} style={styles.map} />
      <MarketFigures />
      <View style={styles.buttons}>
        <Button
          {...tap}
          buttonName="Post Vessel"
          theme="SECONDARY_BUTTON"
          style={styles.button}
          title={translate('CH_post_vessel_new')}
          onPress={() => {
            countButton('Post Vessel')
            navigation.navigate('PostVesselScreen')
          }}
        />
        <Button
          {...tap}
          buttonName="Post Cargo"
          style={styles.button}
          title={translate('CH_post_cargo_new')}
          onPress={() => {
            countButton('Post Cargo')
            navigation.navigate('MatchedVesselsScreen', { vesselType: VesselType.DRY_BULK })
          }}
        />
      </View>
      <View style={styles.card}>
        <Picture source={images.snp.icon_customer_service} size={32} />
        <View style={styles.texts}>
          <Text style={cardTitle}>{translate('CH_queries_on_chartering')}</Text>
          <Text style={textNormalGrey}>{translate('CH_regarding_your_queries')}</Text>
          <Button
            theme="GHOST"
            style={styles.contact}
            title={translate('CH_contact_now')}
            onPress={() => {
              void logCustomEvent({ name: `${PAGE}_ClickContact`, params: {} })
              void chooseContact()
            }}
          />
        </View>
      </View>
    </ScrollView>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.darkBlue },
  content: { gap: AppDimens.space_min, padding: AppDimens.margin },
  promise: {
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_700,
    color: AppColors.white,
  },
  stressed: { color: AppColors.yellow },
  line: textNormalWhite,
  map: { width: '100%', height: MySize(150), marginVertical: AppDimens.space_min },
  buttons: { flexDirection: 'row', gap: AppDimens.space_small, marginVertical: AppDimens.margin },
  button: { flex: 1, minHeight: 48 },
  card: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    padding: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: AppDimens.space_4 },
  contact: { marginTop: AppDimens.space_min },
})
