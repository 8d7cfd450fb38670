import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet } from 'react-native'
import { chatStore } from '@/chat'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'

/** Leads into the chat about an offer, where nothing but the offer is known. */
export default function BunkerNegotiateScreen({ route, navigation }: ScreenProps<{ supplyId: string }>) {
  const { supplyId } = route.params
  useEffect(() => {
    const open = async () => {
      const deal = await chatStore.Actions.createOrderConversations(supplyId, () => navigation.goBack())
      if (deal?.order.data && navigation.isFocused()) navigation.replace('ChatScreen', deal.order.data)
    }
    void open()
  }, [supplyId, navigation])
  return (
    <>
      <HeaderBar navigation={navigation} />
      <PageContainer>
        <ActivityIndicator style={styles.waiting} color={AppColors.baseColor} />
      </PageContainer>
    </>
  )
}

const styles = StyleSheet.create({ waiting: { flexGrow: 1 } })
