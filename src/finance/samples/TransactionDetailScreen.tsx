import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { SegmentedControl } from '@/components/named/SegmentedControl'
import { NoResultView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'

const TransactionTabs = { ShoppingCart: 'Shopping Cart', PaymentDetails: 'Payment Details' }
const tabs = Object.values(TransactionTabs)

/** The two sides of a transaction. The server tells nothing of either yet. */
export default function TransactionDetailScreen({ navigation }: ScreenProps) {
  const [selected, select] = useState(0)
  return (
    <>
      <HeaderBar title="Transaction Details" navigation={navigation} />
      <PageContainer>
        <SegmentedControl
          values={tabs}
          selectedIndex={selected}
          onSegmentControlChanged={select}
          containerStyle={styles.tabs}
        />
        <NoResultView key={selected} />
      </PageContainer>
    </>
  )
}

const styles = StyleSheet.create({ tabs: { marginTop: AppDimens.space_small } })
