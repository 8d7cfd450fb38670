import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { CUSTOMER_CARE_EMAIL, CUSTOMER_CARE_PHONE } from '@/core/settings/ApiEndpoints'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'

/** Somebody without an account has sent an enquiry: how to reach the operator, and why to join. */
export default observer(function GuestEnquirySentScreen({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar title={translate('SS_OrderConfirmed_title')} navigation={navigation} />
      <PageContainer>
        <ScrollView contentContainerStyle={styles.page}>
          <View style={styles.outcome}>
            <EmptyView
              icon={images.icon.icon_success}
              title={translate('mobile_succeed')}
              text={translate('mobile_touch_with_you')}
            />
            <Text style={styles.thanks}>{translate('mobile_serving_you')}</Text>
          </View>
          <Section>
            <FieldRow
              frame="line"
              icon={images.icon.icon_phone}
              value={labelled(translate('mobile_phone'), CUSTOMER_CARE_PHONE)}
            />
            <FieldRow
              icon={images.icon.icon_email}
              value={labelled(translate('lang_Email_box'), CUSTOMER_CARE_EMAIL)}
            />
          </Section>
          <Section padded>
            <Text style={styles.intro}>{translate('mobile_marine_intro')}</Text>
            <Button
              title={translate('ME_mybusiness_account_AboutConfig_JoinUs_title')}
              onPress={() => navigation.navigate('RegisterScreen')}
            />
          </Section>
        </ScrollView>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: AppDimens.space_small, padding: AppDimens.space_small },
  outcome: { paddingBottom: AppDimens.space },
  thanks: { ...textNormalGrey, textAlign: 'center' },
  intro: { ...textNormalBlack, marginBottom: AppDimens.space_small },
})
