import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { DAY_H_M, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { TagView } from '@/components/display/TagGroup'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { money } from '@/kit/prices/money'
import type { CreditTransaction } from '../LedraApi'
import { DatedList } from './DatedList'
import { LedraTransactionsStore } from './LedraTransactionsStore'
import { getRepaymentStatusArray, hasFailed, lookOf, methodsOf } from './repaymentKinds'

const TransactionCard = observer(function TransactionCard({ repayment }: { repayment: CreditTransaction }) {
  const { repaymentInfoId = EMPTY_PLACEHOLDER, repayAmount, createTime, auditRemark } = repayment
  const look = lookOf(repayment)
  return (
    <RecordCard
      title={labelled(translate('CD_repayment_id'), repaymentInfoId)}
      end={
        <View style={[styles.badge, { backgroundColor: look?.background }]}>
          <Text style={[styles.status, { color: look?.color }]}>{look && translate(look.labelKey)}</Text>
        </View>
      }
    >
      <View style={styles.line}>
        <Text style={styles.amount}>{money(repayAmount)}</Text>
        <Text style={textSmallGrey}>{createTime && format(createTime, DAY_H_M)}</Text>
      </View>
      <View style={styles.methods}>
        {methodsOf(repayment).map((key) => (
          <TagView key={key} data={translate(key)} />
        ))}
      </View>
      {hasFailed(repayment) && auditRemark ? <Text style={styles.remark}>{auditRemark}</Text> : null}
    </RecordCard>
  )
})

/** The company's repayments of the credit line, and what has become of each. */
export default observer(function TransactionsScreen({ navigation }: ScreenProps) {
  const [store] = useState(() => new LedraTransactionsStore())
  useRefresh(store.pages.refresh, onOpen, onReturn(navigation))
  return (
    <>
      <HeaderBar title={translate('CD_transactions')} navigation={navigation} />
      <PageContainer>
        <DatedList
          store={store}
          statuses={getRepaymentStatusArray()}
          renderItem={(repayment) => <TransactionCard repayment={repayment} />}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  badge: {
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_2,
  },
  status: { fontSize: AppDimens.font_size_small },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_min,
  },
  amount: {
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  methods: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
  remark: {
    ...textNormalBlack,
    padding: AppDimens.space_min,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.background,
  },
})
