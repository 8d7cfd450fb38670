import { observer } from 'mobx-react-lite'
import { useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FileUtils } from '@/common/files/FileUtils'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Button } from '@/components/buttons/Button'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { PageContainer } from '@/components/page/PageContainer'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { AliOSS } from '@/core/settings/ApiEndpoints'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { ContactBlock } from '@/kit/form/ContactBlock'
import { Block, IconGrid, NumberedSteps, Opening, Points } from '../parts'
import { serviceKinds } from '../serviceKinds'
import { AllianceJoinStore } from './AllianceJoinStore'
import { Members } from './Members'

const { icon, homeEntryPoint } = images

const MEMBERS = [
  { icon: homeEntryPoint[0], title: 'ktr_member_of_KTR_titl1' },
  { icon: images.tabBar.ic_my_order, title: 'ktr_member_of_KTR_titl2' },
  { icon: homeEntryPoint[3], title: 'ktr_member_of_KTR_titl3' },
]
const BENEFITS = [
  {
    icon: homeEntryPoint[5],
    title: 'ktr_Key_Benefits_of_KTR_titel2',
    text: 'ktr_Key_Benefits_of_KTR_subtitel2',
  },
  {
    icon: homeEntryPoint[6],
    title: 'ktr_Key_Benefits_of_KTR_titel3',
    text: 'ktr_Key_Benefits_of_KTR_subtitel3',
  },
]
const GIFTS = [1, 2].map((number) => ({
  icon: icon.check,
  title: `ktr_following_benefits_title${number}`,
  text: `ktr_following_benefits_content${number}`,
}))
const three = (key: string) => [1, 2, 3].map((number) => `${key}${number}`)

const ROWS = ['companyName', 'contactName', 'contactNo', 'contactEmail'] as const

function download() {
  const { allianceInChinese, allianceInEnglish } = AliOSS.files
  const documentUrl = AliOSS.getFileUrlForPath(isChinese() ? allianceInChinese : allianceInEnglish)
  return FileUtils.previewFile({ documentUrl, type: 'pdf' })
}

/** What the alliance of ship owners does for its members, and the form to join it. */
export default observer(function AllianceProgrammeScreen({ navigation }: ScreenProps) {
  const store = useWritten(() => new AllianceJoinStore())
  const page = useRef<ScrollView>(null)
  return (
    <>
      <HeaderBar title={translate('ktr_keltrow')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <ScrollView ref={page} keyboardShouldPersistTaps="handled">
          <Opening title="ktr_keltrow" text="ktr_Centralised_need">
            <Button title={translate('ktr_apply')} theme="FLEX" onPress={() => page.current?.scrollToEnd()} />
            <Button
              title={translate('ktr_download')}
              theme="GHOST"
              style={styles.download}
              titleStyle={styles.white}
              onPress={() => void download()}
            />
          </Opening>
          <View style={styles.blocks}>
            <Block title="ktr_member_of_KTR" text="ktr_member_of_KTR_detail">
              <IconGrid points={MEMBERS} />
            </Block>
            <Block title="ktr_Key_Benefits_of_KTR">
              <Points points={BENEFITS} />
            </Block>
            <Block title="ktr_Services_Categories">
              <IconGrid points={serviceKinds} />
            </Block>
            <Block title="ktr_Procurement_in_easy_step">
              <NumberedSteps titles={three('ktr_Procurement_in_easy_step_title')} />
            </Block>
            <Members />
            <Block title="ktr_following_benefits">
              <Points points={GIFTS} />
            </Block>
            <Block title="ktr_our_KTR_network">
              <NumberedSteps titles={three('ktr_our_KTR_network_title')} />
            </Block>
            <ContactBlock
              title={translate('ktr_Join_our')}
              contact={store.contact}
              rows={ROWS}
              required={ROWS}
            />
            <ActionBar
              actions={[
                { title: translate('ktr_download'), weight: 1.3, onPress: download },
                {
                  title: translate('asp_submit'),
                  disabled: !store.isGuestInfoValid,
                  whyNot: store.check.passes,
                  onPress: store.onSubmit,
                },
              ]}
            />
          </View>
        </ScrollView>
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  blocks: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  download: { borderColor: 'white' },
  white: { color: 'white' },
})
