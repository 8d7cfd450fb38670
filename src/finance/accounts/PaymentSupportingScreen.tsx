import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { PageContainer } from '@/components/page/PageContainer'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { PAYMENT_TYPE } from './menus'

const { payment } = images

const CELLS: { title: string; icon: PictureSource; link: RouteLink }[] = [
  {
    title: 'Cash Account',
    icon: payment.accountOverviewCreditOverview,
    link: ['CreditSystemScreen', { type: PAYMENT_TYPE.cashAccount, title: 'Cash Account Overview' }],
  },
  {
    title: 'Credit Account',
    icon: payment.bankDetails,
    link: ['CreditSystemScreen', { type: PAYMENT_TYPE.creditAccount, title: 'Credit System' }],
  },
  { title: 'Finance Account', icon: payment.creditApplication, link: ['FinanceManagementScreen'] },
  { title: 'Logistics', icon: payment.repaymentCreditRepayment, link: ['FinanceApplicationScreen'] },
]

/** Leads to all accounts of the company. */
export default observer(function PaymentSupportingScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar title="Payment Supporting System" navigation={navigation} />
      <PageContainer>
        <ScrollView contentContainerStyle={styles.cells}>
          {CELLS.map(({ title, icon, link }) => (
            <Touchable key={title} style={styles.cell} onPress={() => NavigationService.open(link)}>
              <Picture source={icon} size={48} />
              <Text style={textNormalBlack}>{title}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    width: '50%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: AppDimens.space_small,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
})
