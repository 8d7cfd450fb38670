import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { PageContainer } from '@/components/page/PageContainer'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { paymentConfig } from './menus'

/** Leads to all accounts of the company. */
export default observer(function PaymentSupportingScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar title="Payment Supporting System" navigation={navigation} />
      <PageContainer>
        <ScrollView contentContainerStyle={styles.cells}>
          {paymentConfig.home.map(({ title, icon, link }) => (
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
