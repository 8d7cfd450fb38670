import { StyleSheet, Text, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { TransactionFilterHeader } from '../widgets/TransactionFilterHeader'

const ROWS = ['1', '2', '3', '4', '5']

/** Holds the place of a list that the server does not tell yet. */
export default function CreditTransactionHistoryScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar title="Transaction History" navigation={navigation} />
      <PageContainer>
        <TransactionFilterHeader>
          {ROWS.map((row) => (
            <View key={row} style={styles.row}>
              <Text style={textNormalBlack}>{row}</Text>
            </View>
          ))}
        </TransactionFilterHeader>
      </PageContainer>
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    height: AppDimens.MySize(45),
    justifyContent: 'center',
    paddingHorizontal: AppDimens.margin,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
})
