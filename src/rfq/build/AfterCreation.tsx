import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { BIZTYPE } from '../closing/feedback/TargetedFeedback'
import { TargetedFeedbackPanel } from '../closing/feedback/TargetedFeedbackPanel'

export interface CreatedRequest {
  bizType?: string
  subCategory?: string
  /** As the server answered it. */
  rfqData?: { id?: string; rfqNo?: string; seqNum?: string } | null
}

/** A request has been sent. It took the place of its form, so every way back leads to where the user had started. */
export default observer(function AfterCreation({ navigation, route }: ScreenProps<CreatedRequest>) {
  const { rfqNo, seqNum, id } = route.params.rfqData ?? {}
  const number = rfqNo || seqNum || id
  return (
    <>
      <HeaderBar navigation={navigation} />
      <PageContainer>
        <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
          <EmptyView
            icon={images.icon.icon_success}
            title={translate('rfq_common_submit_succ2')}
            style={styles.outcome}
          />
          <Text style={styles.number}>
            {translate('rfq_common_rfq_no_is')}
            <Text selectable style={styles.strong}>
              {number}
            </Text>
          </Text>
          <Button title={translate('SS_cartOrder_ok')} onPress={navigation.goBack} style={styles.button} />
          {number && <TargetedFeedbackPanel bizNo={number} bizType={BIZTYPE.crewing} />}
        </ScrollView>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: AppDimens.space, padding: AppDimens.space },
  outcome: { flexGrow: 0, paddingBottom: 0 },
  number: { ...textNormalGrey, textAlign: 'center' },
  button: { marginVertical: AppDimens.space_small },
  strong: { fontWeight: AppDimens.weight_700 },
})
