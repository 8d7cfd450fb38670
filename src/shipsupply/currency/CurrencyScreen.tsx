import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { getCountryCurrencyMap, getSelectedCurrencyData } from '@/core/currency/currency'
import { syncCurrency } from '@/core/currency/syncCurrency'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

const { icon_bunker_check: ticked, icon_bunker_uncheck: empty } = images.icon

/** Chooses the display currency. Nothing changes before "Done". */
export default observer(function CurrencyScreen({ navigation }: ScreenProps) {
  const [chosen, choose] = useState(getSelectedCurrencyData)

  const done = () => {
    void syncCurrency(chosen.currency)
    navigation.goBack()
  }
  return (
    <View style={styles.screen}>
      <HeaderBar
        title={translate('ME_supply_select_currency')}
        navigation={navigation}
        rightText={translate('lang_Done')}
        onRightPress={done}
      />
      <ScrollView contentContainerStyle={styles.list} accessibilityRole="radiogroup">
        {Object.values(getCountryCurrencyMap()).map((record) => (
          <FieldRow
            key={record.code}
            flag={record.code}
            value={record.currency}
            frame="line"
            end={record.code === chosen.code ? ticked : empty}
            onPress={() => choose(record)}
          />
        ))}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  list: { margin: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.white },
})
