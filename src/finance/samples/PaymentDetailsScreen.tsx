import { BottomButton } from '@/components/buttons/BottomButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { type DetailRow, InfoRows } from '@/kit/record/InfoRows'
import { PaymentConfigData } from './samples'

const AMOUNT = 3

const rows = PaymentConfigData.cash_testData[0]?.children.map(
  ({ title, content }, index): DetailRow => ({
    leftText: title,
    rightText: content,
    rightTextStyle: {
      fontWeight: AppDimens.weight_700,
      color: index === AMOUNT ? AppColors.red : AppColors.textBlack,
    },
  }),
)

/** Shows with sample data what a movement of the cash account consists of. */
export default function PaymentDetailsScreen({ navigation }: ScreenProps) {
  return (
    <RecordPage
      title="Payment Details"
      navigation={navigation}
      foot={
        <BottomButton
          title="Check Original Transaction Details"
          onPress={() => navigation.navigate('TransactionDetailScreen')}
        />
      }
    >
      <Section padded>
        <InfoRows layout="above" rows={rows ?? []} />
      </Section>
    </RecordPage>
  )
}
