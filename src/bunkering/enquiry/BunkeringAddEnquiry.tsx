import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { BannerView } from '@/components/banners/BannerView'
import { Touchable } from '@/components/buttons/Touchable'
import { PriceChange } from '@/components/charts/PriceChange'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { openDialog } from '@/components/overlay/Dialog'
import { LoadState } from '@/components/page/LoadState'
import { ToolsStorage } from '@/components/prices/ToolsStorage'
import { PopularPortTypeBunker } from '@/components/select/ports'
import type { GradePrice } from '@/core/api/MarketDataApi'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { openBanner } from '@/finance'
import { translate } from '@/i18n/translate'
import { PortRow } from '@/kit/form/rows'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onEvent, onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { AddEnquiryParams } from '../routes'
import { SelectedPortStore } from './SelectedPortStore'

interface TileProps {
  price: GradePrice
  isChecked: boolean
  onPress(): void
}

const Tile = ({ price: { grade, priceAtLastUpdate, diff }, isChecked, onPress }: TileProps) => (
  <Touchable
    accessibilityRole="checkbox"
    aria-checked={isChecked}
    style={[styles.tile, isChecked && styles.checked]}
    onPress={onPress}
  >
    <View style={styles.name}>
      <Text style={styles.grade}>{grade}</Text>
      <Picture source={isChecked ? images.icon.round_checked : images.icon.round_unchecked} size={16} />
    </View>
    <Text style={textNormalBlack}>
      {priceAtLastUpdate ? `$${formatCurrency(priceAtLastUpdate)}` : EMPTY_PLACEHOLDER}
    </Text>
    <PriceChange diff={diff} />
  </Touchable>
)

/** Begins an enquiry with grades that are ticked beside their prices at one port. */
export default observer(function BunkeringAddEnquiry({
  navigation,
  route,
}: ScreenProps<AddEnquiryParams | undefined>) {
  const [store] = useState(() => new SelectedPortStore(route.params?.grades))
  useRefresh(
    async () => store.setPort(route.params?.port ?? (await ToolsStorage.loadPortPricesSelectedPort())),
    onOpen,
  )
  const [banners] = useState(() => new BannerStore(Role.Bunkering, BannerStoreType.BU))
  useRefresh(banners.getBannersCarousel, onOpen, onEvent(LANGUAGE_CHANGE))
  const { port, prices, grades } = store
  const enquire = () => {
    if (grades.length === 0)
      return openDialog({
        message: translate('BU_minimum_number_1'),
        buttons: [{ text: translate('lang_OK') }],
      })
    navigation.navigate('SendingBunkeringEnquiryScreen', { port, grades })
  }
  return (
    <RecordPage
      title={translate('lang_Bunkering')}
      navigation={navigation}
      foot={
        prices.data && (
          <BottomButtonBar
            title={`${translate('BU_click_for_enquiry')} (${grades.length})`}
            onPress={enquire}
          />
        )
      }
    >
      <BannerView hideTitle source={banners.bannersCarousel} onPress={openBanner} />
      <Section>
        <PortRow
          label={translate('BU_selected_delivery_port')}
          popular={PopularPortTypeBunker}
          port={port}
          onPort={(chosen) => void store.setPort(chosen)}
        />
      </Section>
      {port && (
        <Section padded title={translate('BU_Select_Bunker_Grade')}>
          <LoadState store={prices}>
            {({ prices: sold = [] }) => (
              <View style={styles.tiles}>
                {sold.map((price) => (
                  <Tile
                    key={price.grade}
                    price={price}
                    isChecked={grades.includes(price.grade)}
                    onPress={() => store.toggle(price)}
                  />
                ))}
              </View>
            )}
          </LoadState>
          {['BU_all_prices_indicative', 'BU_select_your_bunker_grade'].map((hint) => (
            <Text key={hint} style={styles.hint}>{`∙  ${translate(hint)}`}</Text>
          ))}
        </Section>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  tile: {
    width: '31%',
    flexGrow: 1,
    maxWidth: '32%',
    minHeight: MySize(72),
    gap: AppDimens.space_2,
    padding: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: AppDimens.space_min,
  },
  checked: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  name: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  grade: { ...textSmallGrey, fontWeight: AppDimens.weight_600 },
  hint: { ...textSmallGrey, marginTop: AppDimens.space_min },
})
