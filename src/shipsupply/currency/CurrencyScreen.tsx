import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { CountryFlag } from '@/components/display/CountryFlag'
import { HeaderBar } from '@/components/header/HeaderBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { getCountryCurrencyMap, getSelectedCurrencyData } from '@/core/currency/currency'
import { syncCurrency } from '@/core/currency/syncCurrency'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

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
          <CheckBox
            key={record.code}
            kind="tick"
            atEnd
            accessibilityLabel={record.currency}
            checked={record.code === chosen.code}
            style={styles.row}
            onPress={() => choose(record)}
          >
            <CountryFlag code={record.code} style={styles.flag} />
            <Text style={styles.name}>{record.currency}</Text>
          </CheckBox>
        ))}
      </ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  list: { margin: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.white },
  row: {
    minHeight: 48,
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  flag: { width: 24, height: 16 },
  name: { ...textNormalBlack, flex: 1 },
})
