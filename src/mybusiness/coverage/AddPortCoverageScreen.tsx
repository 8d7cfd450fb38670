import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { NewCoverage } from './PortCoverage'
import { TickList } from './TickList'

/** A region, a country of it, and the ports there in which the company delivers. */
export default observer(function AddPortCoverageScreen({ navigation }: ScreenProps) {
  const coverage = useWritten(() => new NewCoverage())
  const { region, country, ports, ticks } = coverage
  const save = async () => {
    if (await coverage.save()) navigation.goBack()
  }
  return (
    <>
      <HeaderBar
        title={translate('ME_mybusiness_PortCoverageScreen_commonheader_add')}
        navigation={navigation}
      />
      <PageContainer>
        <View style={styles.place}>
          <Section>
            <FieldRow
              frame="line"
              label={translate('lang_Region')}
              placeholder={translate('select')}
              value={region?.regionName}
              onPress={() => void coverage.chooseRegion()}
            />
            <FieldRow
              frame="none"
              label={translate('lang_Country')}
              placeholder={translate('select')}
              value={country?.countryName}
              onPress={() => void coverage.chooseCountry()}
            />
          </Section>
        </View>
        <View style={styles.ports}>
          {country && <LoadState store={ports}>{() => <TickList ticks={ticks} />}</LoadState>}
        </View>
        <BottomButton title={translate('lang_Add')} onPress={save} />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  place: { padding: AppDimens.space_small },
  ports: { flex: 1 },
})
