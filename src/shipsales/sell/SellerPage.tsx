import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { ConversationStore } from '@/chat'
import { Button } from '@/components/buttons/Button'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textSmallGrey, textSmallWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { useLargeText } from '@/components/look/useLargeText'
import { AnalyticsModuleName, logCustomEvent } from '@/core/analytics/analytics'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CUSTOMER_CARE_MESSENGER, CUSTOMER_CARE_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { chooseContact } from '@/kit/record/chooseContact'
import { NewsTicker } from '../home/NewsTicker'
import type { SellShipsStore } from './SellShipsStore'

const { snp } = images

const PERKS = [
  { title: 'SP_High_Profit', text: 'SP_Low_commission_based', icon: snp.icon_high_profit },
  { title: 'SP_Highly_productive', text: 'SP_One_stop_platform', icon: snp.icon_highly_productive },
  { title: 'SP_Main_services', text: 'SP_Professional_Valuation', icon: snp.icon_main_services },
]

const TOOLS = [
  {
    title: 'SP_vessel_valuation',
    text: 'SP_How_much_is_my_vessel_worth',
    link: 'SP_Valuate_now',
    route: 'VesselValuation',
  },
  {
    title: 'SP_Market_valuation',
    text: 'SP_What_is_the_market_value_now',
    link: 'SP_Learn_more',
    route: 'PastTransactions',
  },
] as const

const count = (name: 'ClickTools' | 'ClickContact' | 'ClickContactMethod', method?: string) =>
  void logCustomEvent({
    name: `SNPSellShips_${name}`,
    params: { screen_class: 'SellShips', module_name: AnalyticsModuleName.SHIP_SALES, method },
  })

const contactTeam = () => {
  count('ClickContact')
  return chooseContact({
    title: translate('SP_Please_select_contact_method'),
    service: translate('SP_SNP_Customer_Service'),
    openChat: ConversationStore.getSNPCustomerService,
    phone: CUSTOMER_CARE_PHONE,
    messenger: CUSTOMER_CARE_MESSENGER,
    onChoice: (method) => count('ClickContactMethod', method),
  })
}

/** For whoever sells nothing yet: what the platform does for sellers, and what ships are worth. */
export const SellerPage = observer(function SellerPage({ store }: { store: SellShipsStore }) {
  const isBeside = !useLargeText()
  const { onSale = 0, sold = 0 } = store.market.data ?? {}
  const figures = [
    { title: 'SP_Available_Vessels', figure: onSale },
    { title: 'SP_Recently_Sold', figure: sold },
  ]
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.perks}>
        <Text accessibilityRole="header" style={styles.heading}>
          {translate('SP_Harborly_Perks')}
        </Text>
        {PERKS.map(({ title, text, icon }) => (
          <View key={title} style={styles.perk}>
            <Picture source={icon} size={28} />
            <View style={styles.texts}>
              <Text style={styles.white}>{translate(title)}</Text>
              <Text style={textSmallWhite}>{translate(text)}</Text>
            </View>
          </View>
        ))}
        <View style={[styles.figures, isBeside && styles.row]}>
          {figures.map(({ title, figure }) => (
            <View key={title} style={isBeside && styles.half}>
              <Text style={styles.figure}>{figure}</Text>
              <Text style={textSmallWhite}>{translate(title)}</Text>
            </View>
          ))}
        </View>
        <NewsTicker lines={store.sales.data ?? []} />
      </View>
      <Section padded title={translate('lang_tools')}>
        <View style={isBeside && styles.row}>
          {TOOLS.map(({ title, text, link, route }) => (
            <View key={route} style={[styles.texts, isBeside && styles.half]}>
              <Text style={styles.tool}>{translate(title)}</Text>
              <Text style={[textSmallGrey, styles.grows]}>{translate(text)}</Text>
              <TextButton
                buttonText={translate(link)}
                color={AppColors.baseColor}
                textAlign="left"
                onPress={() => {
                  count('ClickTools', route)
                  NavigationService.navigate(route)
                }}
              />
            </View>
          ))}
        </View>
      </Section>
      <Section padded>
        <View style={styles.perk}>
          <Picture source={snp.icon_contact} size={36} />
          <View style={styles.texts}>
            <Text style={cardTitle}>{translate('SP_Queries_on_ship_sale')}</Text>
            <Text style={textSmallGrey}>{translate('SP_Our_expertise_will')}</Text>
          </View>
        </View>
        <Button
          theme="SECONDARY_BUTTON"
          title={translate('SP_Contact_Us')}
          style={styles.contact}
          onPress={() => void contactTeam()}
        />
      </Section>
    </ScrollView>
  )
})

const styles = StyleSheet.create({
  page: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  perks: {
    gap: AppDimens.space_small,
    padding: AppDimens.margin,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
  heading: { ...cardTitle, color: AppColors.white },
  white: { ...textNormalBlack, fontWeight: AppDimens.weight_600, color: AppColors.white },
  perk: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  texts: { flex: 1, gap: AppDimens.space_4 },
  figures: {
    gap: AppDimens.space_small,
    paddingTop: AppDimens.space_small,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.labelColor,
  },
  row: { flexDirection: 'row', gap: AppDimens.space_small },
  half: { flex: 1 },
  figure: { fontSize: AppDimens.font_size_huge, fontWeight: AppDimens.weight_600, color: AppColors.white },
  tool: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  grows: { flexGrow: 1 },
  contact: { marginTop: AppDimens.space_small },
})
