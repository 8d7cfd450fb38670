import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { countryInWords } from '@/components/select/countryInWords'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows } from '@/kit/record/InfoRows'
import { ProgressTag } from '../ProgressTag'
import { priceRow } from '../priceRow'
import { priceText } from '../priceText'
import { SNPApi } from '../SNPApi'
import { VesselPhotos } from '../VesselPhotos'
import { countryName, saleName, tonnage, typeName } from './names'
import { OwnActions } from './OwnActions'
import { Files, RecordTimeline } from './RecordTimeline'
import type { SaleRecord } from './records'

const [WITHDRAWN, ON_SALE] = [4, 0]

/** A vessel that the user sells, as he has written it, and what has become of it. */
export default observer(function SNPSellDetailScreen({
  navigation,
  route: {
    params: { id },
  },
}: ScreenProps<{ id: string }>) {
  const [sale] = useState(() => new Loaded(SNPApi.getSNPSellDetail))
  useRefresh(() => sale.load(id), onOpen, onReturn(navigation))
  return (
    <RecordPage
      title={translate('lang_details')}
      navigation={navigation}
      store={sale}
      foot={(record) => {
        const { vesselFormId, orderStatus = 0, sellStatus = ON_SALE } = record
        const isListed = vesselFormId && sellStatus === ON_SALE && orderStatus < WITHDRAWN
        return (
          <OwnActions
            page={sale}
            record={record}
            withdraw={SNPApi.snpWithDraw}
            onPreview={
              isListed
                ? () => navigation.navigate('SNPVessselDetailScreenNew', { id: vesselFormId, preview: true })
                : undefined
            }
            onUpdate={() => navigation.navigate('AddSaleScreen', { id })}
            navigation={navigation}
          />
        )
      }}
    >
      {(record: SaleRecord) => <Sale sale={record} />}
    </RecordPage>
  )
})

const row = (title: string, content?: string | number, unit = '') => ({
  leftText: translate(title),
  // Nobody has filled in a 0.
  rightText: content && Number(content) !== 0 ? `${content}${unit}` : undefined,
})

const Sale = observer(function Sale({ sale }: { sale: SaleRecord }) {
  const { vesselImages = [], demolition, soldTo, soldPrice } = sale
  const type = [typeName(sale.vesselType), sale.vesselSubType || EMPTY_PLACEHOLDER].join(', ')
  const worth = priceText([sale.platformMinPrice, sale.platformMaxPrice])
  return (
    <>
      <VesselPhotos photos={vesselImages} />
      <Section padded title={sale.name || EMPTY_PLACEHOLDER} end={<ProgressTag status={sale.orderStatus} />}>
        <Text style={textNormalGrey}>{type}</Text>
        {worth && <Text style={styles.price}>{worth}</Text>}
      </Section>
      <Section padded title={translate('lang_details_info')}>
        <InfoRows
          hiddenColon
          rows={[
            row('SP_vessel_id', sale.seqNum),
            row('lang_VesselName', sale.name),
            row('lang_Vessel_Type', type),
            row('SP_capacity', tonnage(sale.dwt)),
            row('lang_Year_Build', sale.builtYear),
            row('lang_upcase_CountryofBuild', countryName(sale.builtCountry)),
            row('SP_vesselStatus', sale.vesselStatus),
            row('SP_createrfq_vessel_geographical_location', sale.geographicLocation),
            row('lang_Flag', countryInWords(sale.flag)),
            row('SP_speed', sale.speed, ' kn'),
            row('lang_Engine_Type', sale.engineType),
            row('SP_GRT_NRT', sale.grt),
            row('SP_LOAWH', sale.loa),
            row('SP_portOfRegistry', sale.portOfRegistry),
            row('SP_manufacturer', sale.manufacturer),
            row('SP_Class', sale.class),
            row('SP_specModel', sale.specModel),
            row('SP_Draft', sale.draft, ' m'),
            row('SP_sellerCountry', countryName(sale.sellerCountry)),
            row('SP_power', sale.power),
            priceRow('SP_expectedPrice', priceText([sale.minPrice, sale.maxPrice])),
            row(
              'SP_vesselForDemolition',
              isEmpty(demolition) ? undefined : translate(demolition ? 'lang_Yes' : 'lang_text_no'),
            ),
            row('SP_LDT', sale.ldt),
          ]}
        />
      </Section>
      {Boolean(soldTo || soldPrice) && (
        <Section padded title={translate('SP_additionalInformation')}>
          <InfoRows
            hiddenColon
            rows={[
              row('SP_sell_status', saleName(sale.sellStatus)),
              row('SP_sold_price', priceText([soldPrice])),
              row('SP_sold_to', soldTo),
            ]}
          />
        </Section>
      )}
      <Files title="QuotationHeader_Attachments" files={sale.vesselAttachment} />
      <RecordTimeline entries={sale.timeline} />
    </>
  )
})

const styles = StyleSheet.create({
  price: {
    marginTop: AppDimens.space_min,
    fontSize: 17,
    fontWeight: AppDimens.weight_700,
    color: AppColors.red,
  },
})
