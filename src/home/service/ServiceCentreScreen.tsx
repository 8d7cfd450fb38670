/*
 * Lists what getBusinesses returns, in that order, and hands the pressed entry itself to
 * openBusiness. The route serves as key, so two entries must not share one. The screen keeps no
 * state: list and titles are asked for anew at each render.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { translate } from '@/i18n/translate'
import { getBusinesses, openBusiness } from '../businesses'

/** The second tab: every line of business, one below the other. */
export default observer(function ServiceCentreScreen() {
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('lang_service_center')} hideLeft />
      <ScrollView contentContainerStyle={styles.list}>
        {getBusinesses().map((business) => (
          <FieldRow
            key={business.route}
            icon={business.icon}
            value={translate(business.title)}
            frame="line"
            onPress={() => openBusiness(business)}
          />
        ))}
      </ScrollView>
    </View>
  )
})

/**
 * Clipping keeps the rows within the rounded corners; without it the first and last could paint
 * over them.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  list: { margin: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.white },
})
