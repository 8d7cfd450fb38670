import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { AccountMenu } from '../accounts/AccountMenu'
import { paymentConfig } from '../accounts/menus'
import { FinanceApi, type Financing } from '../FinanceApi'
import { ApplicationStatus } from './ApplicationStatus'
import { termsOf } from './FinancingRow'
import { orNothing } from './orNothing'

const Application = observer(function Application({
  financing,
  onPress,
}: {
  financing: Financing
  onPress: () => void
}) {
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        <Text style={styles.name}>{termsOf(financing)}</Text>
        <Text style={textNormalBlack}>{financing.amount}</Text>
        <Text style={textSmallGrey}>{financing.rfqNo}</Text>
      </View>
      <ApplicationStatus code={financing.applicationStatus} />
      <Picture source={images.icon.next} size={20} />
    </Touchable>
  )
})

/** What the company has applied for, whatever became of it. */
export default observer(function FinanceApplicationScreen({ navigation }: ScreenProps) {
  const [applications] = useState(
    () =>
      new Loaded(() =>
        orNothing(FinanceApi.getFinanceApplicationList({}), ({ appDetails = [] }) => appDetails),
      ),
  )
  useRefresh(() => applications.load(), onOpen, onReturn(navigation))
  return (
    <RecordPage
      title={translate('lang_financingApplication')}
      navigation={navigation}
      renderRight={() => (
        <AccountMenu data={paymentConfig.finance} currentScreen="FinanceApplicationScreen" />
      )}
      store={applications}
    >
      {(list) => (
        <Section>
          {list.map((financing) => (
            <Application
              key={financing.id}
              financing={financing}
              onPress={() => navigation.navigate('FinanceApplicationDetailsScreen', { id: financing.id })}
            />
          ))}
        </Section>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  texts: { flex: 1, gap: AppDimens.space_4 },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
