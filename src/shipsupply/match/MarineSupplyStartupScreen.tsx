import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { StatusTag } from '@/kit/record/StatusTag'
import { mayRequest } from '@/rfq'
import { askFor } from '../cart/orderedLines'

/** Who looks for the supplies. */
const WAYS = [
  {
    title: 'SS_Premium_Match',
    by: 'SS_fulfilled_by_harborly',
    points: [
      'SS_obtain_quotation_for_most_sea_ports',
      'SS_comprehensive_platform_with_marine',
      'SS_main_business_activities',
    ],
    button: 'SS_experience_now',
    open: () => askFor([]),
  },
  {
    title: 'SS_Multiple_Match',
    by: 'SS_fulfilled_by_3rd_party_suppliers',
    points: [
      'SS_receive_numerous_quotes_for_1_request',
      'SS_ship_owners_and_vendor_validated',
      'SS_trading_with_reputable_vendors',
    ],
    button: 'SS_start_match',
    open: async () => {
      if (await mayRequest(Role.ShipSupply))
        NavigationService.navigate('BuildRFQScreen', { Role: Role.ShipSupply })
    },
  },
] as const

/** The two ways of asking for supplies, and what speaks for each. */
export default observer(function MarineSupplyStartupScreen({ navigation }: ScreenProps) {
  const [selected, select] = useState(0)
  const { by, points, button, open } = WAYS[selected === 1 ? 1 : 0]
  return (
    <RecordPage title={translate('SS_send_rfq')} navigation={navigation}>
      <Tabs
        look="segments"
        labels={WAYS.map(({ title }) => translate(title))}
        selected={selected}
        onSelect={select}
      />
      <Section padded>
        <View style={styles.by}>
          <StatusTag text={translate(by)} />
        </View>
        {points.map((point) => (
          <View key={point} style={styles.point}>
            <Picture source={images.icon.icon_success} size={18} />
            <Text style={styles.text}>{translate(point)}</Text>
          </View>
        ))}
        <Button title={translate(button)} style={styles.button} onPress={open} />
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  by: { alignItems: 'center', paddingVertical: AppDimens.space_min },
  point: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    paddingVertical: AppDimens.space_small,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  text: { ...textNormalBlack, flex: 1 },
  button: { minHeight: 44, marginTop: AppDimens.space, borderRadius: AppDimens.radius },
})
