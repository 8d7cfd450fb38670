import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { MyParseFloat } from '@/common/numbers'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { AmountTable } from '@/kit/prices/AmountTable'
import { money } from '@/kit/prices/money'
import { InfoRows } from '@/kit/record/InfoRows'
import { CrewTexts } from '../CrewTexts'
import { payText } from '../crew/amounts'
import { CrewTotals } from '../crew/CrewTotals'
import { nationalityOf } from '../crew/nationality'
import type { ManningEnquiry } from '../records'

/** The crew of an enquiry with its pay and, once an agency has quoted, what the agency takes. */
export const AgreedCrew = observer(function AgreedCrew({ enquiry }: { enquiry: ManningEnquiry }) {
  const { enquiryDetailList, totalCrew, totalMonthlySalary, monthlyFee, otherServiceFeeList = [] } = enquiry
  return (
    <>
      <Section title={translate('Crew_Manning_Salary')}>
        <View style={styles.table}>
          <AmountTable
            lines={enquiryDetailList}
            columns={[
              {
                title: translate('Crew_Manning_Rank'),
                text: ({ rank }) => CrewTexts.rank(rank),
                note: nationalityOf,
              },
              { title: translate('Crew_Manning_No'), text: ({ num }) => String(num) },
              { title: translate('Crew_Manning_Monthly_Salary'), text: payText },
            ]}
          />
        </View>
        <CrewTotals size={totalCrew} monthlyPay={totalMonthlySalary} />
      </Section>
      {(MyParseFloat(monthlyFee) > 0 || otherServiceFeeList.length > 0) && (
        <Section title={translate('Crew_Manning_Service_Fee')} padded>
          <InfoRows
            hiddenColon
            rows={[
              { leftText: translate('Crew_Manning_Manning_Fee'), rightText: money(monthlyFee) },
              ...otherServiceFeeList.map(({ serviceFeeName, serviceFeeSalary }) => ({
                leftText: serviceFeeName,
                rightText: money(serviceFeeSalary),
              })),
            ]}
          />
        </Section>
      )}
    </>
  )
})

const styles = StyleSheet.create({ table: { paddingHorizontal: AppDimens.margin } })
