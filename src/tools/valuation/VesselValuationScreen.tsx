import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { FormFields } from '@/components/forms/FormWidgets'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { SearchInputBar } from '@/components/inputs/SearchInputBar'
import { openWheels } from '@/components/inputs/wheels'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ListSearchView } from '@/kit/lists/ListSearchView'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { TabPager } from '@/kit/page/TabPager'
import type { VesselToValue } from '@/vessels'
import { VVStore, valuation } from './VVStore'

interface Props {
  store: VVStore
  navigation: ScreenNavigation
}

/** A vessel that is found by its name or number is valued at once. */
const ByName = observer(function ByName({ store: { search }, navigation }: Props) {
  const value = (vessel: VesselToValue) => {
    const found = valuation(vessel)
    if (found) navigation.navigate('VesselValuationResultScreen', found)
    else Toast.info(translate('lang_No_data'))
  }
  const { rows, status } = search.results
  const isMissing = search.keyword && rows.length === 0 && status === 'end'
  return (
    <PageContainer>
      <SearchInputBar
        hint={translate('TL_Search_Vessel_Name_IMO_MMSI')}
        searchDelay={500}
        onValueChange={search.search}
      />
      {search.keyword ? null : (
        <EmptyView
          icon={images.tools.icon_vessel_valuation}
          text={translate('ME_Harborly_tools_vessel_val_content')}
        />
      )}
      {isMissing ? (
        <EmptyView
          text={translate('SP_no_vessel_found')}
          action={translate('lang_Send_Enquiry')}
          onAction={() => navigation.navigate('ValuationEnquiryScreen')}
        />
      ) : (
        <ListSearchView
          search={search}
          keyExtractor={(vessel) => vessel.vessel_id}
          renderItem={(vessel) => (
            <FieldRow
              frame="line"
              icon={images.tools.ic_vessel_search_new}
              label={[vessel.imo && `IMO ${vessel.imo}`, vessel.year].filter(Boolean).join(' · ')}
              value={vessel.name_of_ship}
              onPress={() => value(vessel)}
            />
          )}
        />
      )}
    </PageContainer>
  )
})

const ByType = observer(function ByType({ store, navigation }: Props) {
  const { type, types, fields, form } = store
  useEffect(() => void types.load(), [types])
  const choose = async () => {
    const data = (types.data ?? []).map((name) => ({ value: name, label: name }))
    const title = translate('lang_Vessel_Type')
    const [chosen] = (await openWheels({ title, data, value: [type] })) ?? []
    if (chosen) store.chooseType(String(chosen))
  }
  const value = () => {
    const described = store.valuationWithMSI()
    if (described) navigation.navigate('VesselValuationResultScreen', described)
  }
  return (
    <RecordBody
      navigation={navigation}
      store={types}
      foot={fields.data && <BottomButton title={translate('HM_tool_valuator_get_val')} onPress={value} />}
    >
      <Section>
        <FieldRow
          layout="above"
          label={translate('lang_Vessel_Type')}
          required
          placeholder={translate('CH_Select')}
          value={type}
          onPress={() => void choose()}
        />
      </Section>
      {type && (
        <LoadState store={fields}>
          {(described) => (
            <Section>
              <FormFields fields={described} store={form} navi={navigation} />
            </Section>
          )}
        </LoadState>
      )}
    </RecordBody>
  )
})

/** Tells what a vessel is worth. */
export default observer(function VesselValuationScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const [store] = useState(() => new VVStore())
  const pages = [
    <ByName key="name" store={store} navigation={navigation} />,
    <ByType key="type" store={store} navigation={navigation} />,
  ]
  return (
    <View style={{ flex: 1 }}>
      <HeaderBar
        title={translate('ME_Harborly_tools_vessel_val')}
        navigation={navigation}
        rightText={translate('lang_contactus')}
        onRightPress={() => navigation.navigate('ValuationContactScreen')}
      />
      <TabPager
        tabs={[translate('lang_Vessel_Name'), translate('lang_Vessel_Type')]}
        renderTabPage={(index) => pages[index]}
      />
    </View>
  )
})
