import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { Button } from '@/components/buttons/Button'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { SavedMeanwhile } from '../SavedMeanwhile'
import { bannerInUse } from './Banners'
import { Introduction } from './Introduction'

/** What visitors see first of a company, and what it writes of itself. */
export default observer(function BannerAndIntroductionScreen({ navigation }: ScreenProps) {
  const introduction = useWritten(() => new Introduction())
  const { page, text } = introduction
  useRefresh(page.load, onOpen, onReturn(navigation))
  const save = async () => {
    if (await introduction.save()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('Supplier_BannerAndIntroductionScreen_commonheader_title')}
      navigation={navigation}
      store={page}
      onRefresh={page.reload}
      foot={<BottomButton title={translate('lang_Update')} onPress={save} />}
    >
      {({ bannerImages }) => (
        <>
          <Section title={translate('Supplier_BannerAndIntroductionScreen_Banner_label')} padded>
            <View style={styles.banner}>
              <RemoteImage source={bannerInUse(bannerImages)?.path} style={styles.picture} />
              <Button
                theme="SECONDARY_BUTTON"
                title={translate('Supplier_BannerAndIntroductionScreen_Banner_placeholder')}
                onPress={() => navigation.navigate('UploadBannerScreen')}
              />
            </View>
          </Section>
          <SavedMeanwhile texts={[text]} />
          <Section title={translate('Supplier_BannerAndIntroductionScreen_Introduction_title')}>
            <RemarksBox
              accessibilityLabel={translate('Supplier_BannerAndIntroductionScreen_Introduction_title')}
              placeholder={translate('minisite_introduction_hint')}
              value={text.text}
              onChangeText={text.type}
              maxLength={5000}
              style={styles.box}
              inputStyle={styles.text}
            />
          </Section>
        </>
      )}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  banner: { gap: AppDimens.space_small },
  picture: { width: '100%', aspectRatio: 2.5, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  box: { paddingTop: 0 },
  text: { minHeight: MySize(300) },
})
