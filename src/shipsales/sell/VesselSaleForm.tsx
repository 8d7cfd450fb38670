import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TermsStore } from '@/account'
import { digitsIn } from '@/common/texts'
import { TextButton } from '@/components/buttons/TextButton'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { logCustomEvent } from '@/core/analytics/analytics'
import type { VesselToSell } from '@/core/api/vessels'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useEntered, useWritten, waitsForOwner } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ChoiceChips } from '@/kit/form/ChoiceChips'
import { OptionRow } from '@/kit/form/rows'
import { Spot } from '@/kit/form/Spot'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { optionsOf } from '../market/filterNames'
import { shipBuilders } from '../market/filters'
import { chooseVessel } from './chooseVessel'
import { DeliveryFields, OfferFoot, PriceFields, SellerFields } from './OfferFields'
import { PhotoSection } from './PhotoSection'
import { VesselSaleStore } from './VesselSaleStore'

export interface VesselSaleParams {
  /** To change it, as long as the platform has not checked it. */
  id?: string
  /** Of the user's fleet: a new posting begins with her. */
  selectedVessel?: VesselToSell
}

const KINDS = ['SP_Pre_Owned', 'SP_new_building_resale']

const countOpening = () =>
  logCustomEvent({ name: 'SnpPostShipForSalePage', params: { screen_class: 'VesselSaleForm' } })

/** An owner, or a guest, offers a vessel for sale, or changes what the platform has not checked yet. */
export default observer(function VesselSaleForm({
  navigation,
  route: { params },
}: ScreenProps<VesselSaleParams | undefined>) {
  const sale = useWritten(() => new VesselSaleStore(params?.id, params?.selectedVessel))
  const [terms] = useState(() => new TermsStore())
  useRefresh(sale.load, onOpen)
  useRefresh(countOpening, onOpen)
  useEffect(() => () => void (waitsForOwner(sale) || sale.photos.giveUp()), [sale])
  const enter = useEntered()
  const { offer } = sale

  const findVessel = async () => {
    const vessel = await chooseVessel()
    if (!vessel) return
    sale.setVessel(vessel)
    enter()
  }
  return (
    <RecordPage
      title={translate('SP_ship_for_sale')}
      navigation={navigation}
      store={sale.id ? sale.record : undefined}
      check={sale.check}
      terms={terms}
      foot={<OfferFoot form={sale} terms={terms} onSend={() => sale.send(terms)} />}
    >
      <Section>
        <View style={styles.kinds}>
          <ChoiceChips
            title={translate('SP_Please_select')}
            chips={KINDS.map((name, flag) => ({
              id: String(flag),
              name: translate(name),
              isChosen: sale.newBuildingFlag === flag,
            }))}
            onPress={sale.setNewBuildingFlag}
          />
        </View>
        <Spot at="imo">
          <FieldRow
            layout="above"
            frame="line"
            required
            label={translate('lang_IMO')}
            placeholder={translate('lang_IMO')}
            input={{
              value: sale.imo,
              onChangeText: sale.setImo,
              filter: digitsIn,
              maxLength: 7,
              keyboardType: 'number-pad',
            }}
            extra={sale.vesselName}
            end={
              <TextButton
                buttonText={translate('lang_select_vessel')}
                fontSize={AppDimens.font_size_normal}
                color={AppColors.baseColor}
                onPress={() => void findVessel()}
              />
            }
          />
        </Spot>
        <Spot at="builtCountry">
          <OptionRow
            required
            label={translate('SP_ship_builder')}
            options={optionsOf(shipBuilders)}
            value={sale.builtCountry}
            onOption={sale.setBuiltCountry}
          />
        </Spot>
      </Section>
      <PriceFields offer={offer} />
      <PhotoSection photos={sale.photos} />
      <DeliveryFields offer={offer} />
      <SellerFields offer={offer} />
    </RecordPage>
  )
})

const styles = StyleSheet.create({ kinds: { paddingBottom: AppDimens.space_min } })
