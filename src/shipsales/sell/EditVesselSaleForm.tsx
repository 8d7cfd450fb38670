import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { writtenNumber } from '@/common/numbers'
import { ActionBar } from '@/components/buttons/ActionBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Loaded } from '@/components/page/Loaded'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { InfoRows, phoneRow } from '@/kit/record/InfoRows'
import { StatusTag } from '@/kit/record/StatusTag'
import { deliveryOf } from '../deliveryDates'
import { nameIn } from '../market/filterNames'
import { capacities, vesselTypes } from '../market/filters'
import { expectedPriceRow } from '../priceRow'
import { SNPApi } from '../SNPApi'
import { PostingPhotos } from './PostingPhotos'
import { STATE_NAMES, stateOf } from './PostingStatus'
import { openForm, postingStep } from './postingStep'
import type { PostingRecord } from './records'

/** A posting as its seller has sent it. Until the platform has checked it, the way back into its form is open. */
export default observer(function EditVesselSaleForm({
  navigation,
  route: {
    params: { id },
  },
}: ScreenProps<{ id: string }>) {
  const [posting] = useState(() => new Loaded(SNPApi.vesselDetailNew))
  useRefresh(() => posting.load(id), onOpen, onReturn(navigation))
  const { data, isLoading } = posting
  return (
    <RecordPage
      title={translate('SP_verssel_sale_form_details')}
      navigation={navigation}
      rightText={isLoading || data?.publish ? undefined : translate('lang_edit')}
      onRightPress={async () => (await openForm(id)) || posting.reload()}
      store={posting}
      foot={(record) => {
        const state = stateOf(record)
        return (
          <ActionBar actions={[state && state !== 'pending' && postingStep(record, state, posting.reload)]} />
        )
      }}
    >
      {(record: PostingRecord) => <Posting record={record} />}
    </RecordPage>
  )
})

/** "5,900 TEU, 60,001 - 80,000 DWT". */
function capacityOf({ extraCapacity, extraCapacityUnit, dwt }: PostingRecord) {
  const band = nameIn(capacities, dwt)
  return [
    extraCapacity && `${writtenNumber(extraCapacity, 0)} ${extraCapacityUnit}`,
    band && `${band} ${translate('SP_DWT')}`,
  ]
    .filter(Boolean)
    .join(', ')
}

const Posting = observer(function Posting({ record }: { record: PostingRecord }) {
  const { newBuildingNum = 0, newBuildingFlag, shipBuilderI18n: builder, remarks } = record
  // One that has her number already is sold without saying how many there are.
  const isResale = newBuildingNum > 0 || Number(newBuildingFlag) > 0
  const state = stateOf(record)
  return (
    <>
      <Section
        padded
        title={translate('SP_Ship_information')}
        end={<StatusTag text={translate(isResale ? 'SP_new_building_resale' : 'SP_Pre_Owned')} />}
      >
        <InfoRows
          hiddenColon
          rows={[
            state && { leftText: translate('SP_sell_status'), rightText: translate(STATE_NAMES[state]) },
            record.imo
              ? { leftText: translate('lang_IMO'), rightText: record.imo }
              : { leftText: translate('lang_VesselName'), rightText: record.name },
            !record.imo && { leftText: translate('SP_no_new_building'), rightText: newBuildingNum },
            !record.imo && {
              leftText: translate('SP_Vessel_Type'),
              rightText: nameIn(vesselTypes, record.vesselType),
            },
            !record.imo && { leftText: translate('SP_capacity'), rightText: capacityOf(record) },
            !record.imo && { leftText: translate('SP_engine_model'), rightText: record.engineModel },
            {
              leftText: translate('SP_ship_builder'),
              rightText: isChinese() ? builder?.labelZh : builder?.labelEn,
            },
            expectedPriceRow(record),
            {
              leftText: translate('SP_estimated_delivery_date'),
              rightText: deliveryOf(record.deliveryStartTime, record.deliveryEndTime),
            },
            { leftText: translate('SP_preferred_delivery_area'), rightText: record.deliveryArea },
            { leftText: translate('SP_post_on'), rightText: format(record.createdDate) },
          ]}
        />
        {remarks ? (
          <View style={styles.remarks}>
            <Text style={textSmallGrey}>{translate('lang_remarks')}</Text>
            <Text style={textNormalBlack}>{remarks}</Text>
          </View>
        ) : null}
      </Section>
      <PostingPhotos photos={record.vesselImages ?? []} />
      <Section padded title={translate('lang_Contact_Information')}>
        <InfoRows
          hiddenColon
          rows={[
            { leftText: translate('lang_Email'), rightText: record.cpEmail },
            phoneRow(translate('lang_Contact_Number'), record.cpMobileNumber, record.cpPhoneCode),
            { leftText: translate('lang_CompanyName'), rightText: record.cpCompanyName },
            { leftText: translate('lang_contact_person'), rightText: record.cpName },
          ]}
        />
      </Section>
    </>
  )
})

const styles = StyleSheet.create({
  remarks: {
    gap: AppDimens.space_4,
    marginTop: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
})
