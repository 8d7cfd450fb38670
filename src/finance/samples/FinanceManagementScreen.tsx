import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { RotatingImage } from '@/components/display/RotatingImage'
import { Tabs } from '@/components/display/Tabs'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { ExpandableSection } from '@/kit/record/ExpandableSection'
import { InfoRows } from '@/kit/record/InfoRows'
import { FINANCE_TYPE } from '../accounts/menus'
import { Note } from '../Note'
import { CalenderPickerWithLabel } from '../widgets/CalenderPickerWithLabel'
import { ItemInfoView } from '../widgets/rows'
import { PaymentConfigData, type SampleFinancing } from './samples'

const AMOUNTS = [
  ['Outstanding Amount (USD)', '800,500.00'],
  ['Paid Amount (USD)', '1,000,500.00'],
  ['Total Finance Account (USD)', '300,500.00'],
] as const
const COUNTS = [
  ['Successful applications', 13],
  ['Overdue (Count)', 2],
  ['Over Due Days', 12],
] as const

const COLORS: Record<string, string | undefined> = {
  [FINANCE_TYPE.PAD]: AppColors.green,
  [FINANCE_TYPE.OST]: AppColors.lightGrey,
}

const { financeListTabs, financeTestData } = PaymentConfigData

interface FinancingProps {
  financing: SampleFinancing
  /** With 0, the financings can be repaid. */
  type: number
  navigation: ScreenNavigation
}

const Financing = ({ financing, type, navigation }: FinancingProps) => {
  const { company, amount, remaining, state, children } = financing
  return (
    <ExpandableSection
      renderHeader={(isOpen) => (
        <View style={styles.head}>
          <RotatingImage source={images.icon.next} endDeg="90deg" rotate={isOpen} style={styles.arrow} />
          <View style={styles.texts}>
            <Text style={styles.strong}>{company}</Text>
            <Text style={textNormalBlack}>{amount}</Text>
            <Text style={textSmallGrey}>{remaining}</Text>
          </View>
          <Text style={[styles.strong, { color: COLORS[state] ?? AppColors.red }]}>{state}</Text>
        </View>
      )}
      renderContent={() => (
        <View style={styles.details}>
          <InfoRows
            layout="above"
            empty="N/A"
            rows={children.map(({ title, content }) => ({ leftText: title, rightText: content }))}
          />
          {type === 0 ? (
            <BottomButton title="Repayment" onPress={() => navigation.navigate('FinanceRepaymentScreen')} />
          ) : (
            <BottomButton
              title="Check Original Transaction Details"
              onPress={() => navigation.navigate('TransactionDetailScreen')}
            />
          )}
        </View>
      )}
    />
  )
}

/** Shows with sample data what a finance account consists of. */
export default observer(function FinanceManagementScreen({
  navigation,
  route,
}: ScreenProps<{ type?: number } | undefined>) {
  const { type = 0 } = route.params ?? {}
  const [selected, select] = useState(0)
  const tab = financeListTabs[selected]
  return (
    <RecordPage title="Finance Management" navigation={navigation}>
      <Note text={translate('finance_sample_figures')} />
      <Section padded>
        {[...AMOUNTS, ...COUNTS].map(([title, value]) => (
          <ItemInfoView key={title} title={title} value={value} />
        ))}
        <View style={styles.dates}>
          <CalenderPickerWithLabel placeholder="Search Date Range for Filter" />
        </View>
      </Section>
      <Section>
        <Tabs look="stacked" labels={financeListTabs} selected={selected} onSelect={select} />
        {financeTestData
          .filter(({ state }) => selected === 0 || state === tab)
          .map((financing) => (
            <Financing key={financing.company} financing={financing} type={type} navigation={navigation} />
          ))}
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  dates: { marginHorizontal: -AppDimens.space_small, marginTop: AppDimens.space_min },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
  },
  arrow: { width: 20, height: 20 },
  texts: { flex: 1, gap: AppDimens.space_4 },
  strong: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  details: { paddingHorizontal: AppDimens.space_small },
})
