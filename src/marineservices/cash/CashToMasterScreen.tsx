import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { GridLayout } from '@/components/display/GridLayout'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack, textNormalGrey, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { isChinese } from '@/core/language/language'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { CTM_PICTURES_URL, SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { NumberedSteps } from '../home/NumberedSteps'
import { FAQItem } from './FAQItem'

/** Pictures with words in them. */
function siteUrl(name: string) {
  const [site, language] = isChinese() ? [SOURCE_URL, 'zh'] : [CTM_PICTURES_URL, 'en']
  return `${site}/api/common/r/oss?path=prod/hrb/erp/${name.replace('*', language)}`
}

const numbered = (count: number, title: string, text: string) =>
  Array.from({ length: count }, (_, index) => ({
    title: `${title}${index + 1}`,
    text: `${text}${index + 1}`,
  }))

const STEPS = numbered(4, 'MS_how_it_works_title_', 'MS_how_it_works_descr_')
const QUESTIONS = numbered(6, 'MS_Frequently_Asked_Questions_title_', 'MS_Frequently_Asked_Questions_descr_')

const { marineService } = images
const BENEFITS = [
  marineService.ctm_benefits_1,
  marineService.ctm_benefits_2,
  marineService.ctm_benefits_3,
  marineService.ctm_benefits_4,
].map((icon, index) => ({
  icon,
  title: `MS_Benefits_of_using_title_${index + 1}`,
  text: `MS_Benefits_of_using_desc_${index + 1}`,
}))

/** What it is, with an amount as an example. */
const Introduction = observer(() => {
  const { ctm_banner_en, ctm_banner_zh, ctm_fee_1_en, ctm_fee_1_zh } = marineService
  const banner = isChinese() ? ctm_banner_zh() : ctm_banner_en()
  return (
    <>
      <RemoteImage
        source={siteUrl('ctm_banner_*%402x.png')}
        placeholder={banner}
        failed={banner}
        showLoading={false}
        holderMode="cover"
        holderStyle={styles.filling}
        style={styles.banner}
      />
      <Section padded>
        <View style={styles.example}>
          <Text style={styles.word}>{translate('MS_Example')}</Text>
          <Text style={textNormalBlack}>{translate('MS_Ruda_zi_Dariri_Amount')}</Text>
          <Text style={styles.amount}>{translate('MS_USD_20000')}</Text>
        </View>
        <View style={styles.fees}>
          <Picture source={isChinese() ? ctm_fee_1_zh() : ctm_fee_1_en()} style={styles.fee} />
          <RemoteImage source={siteUrl('ctm_fee_2_*.png')} style={styles.fee} />
        </View>
      </Section>
    </>
  )
})

const Benefits = observer(() => (
  <Section padded title={translate('MS_Benefits_of_using')}>
    <GridLayout
      data={BENEFITS}
      numColumns={2}
      spacing={AppDimens.space}
      square={false}
      flat={false}
      renderItem={({ item: { icon, title, text } }) => (
        <View style={styles.benefit}>
          <Picture source={icon()} size={32} />
          <Text style={styles.title}>{translate(title)}</Text>
          <Text style={styles.text}>{translate(text)}</Text>
        </View>
      )}
    />
  </Section>
))

/** What there is to know before cash is ordered for the master of a vessel. */
export default observer(function CashToMasterScreen({ navigation }: ScreenProps) {
  return (
    <RecordPage
      title={translate('MS_ruda_zi_dariri')}
      navigation={navigation}
      foot={
        <BottomButtonBar title={translate('MS_apply_now')} onPress={() => navigation.navigate('CTMForm')} />
      }
    >
      <Introduction />
      <Benefits />
      <Section padded title={translate('MS_how_it_works')}>
        <NumberedSteps
          steps={STEPS.map(({ title, text }) => ({ title: translate(title), text: translate(text) }))}
        />
      </Section>
      <Section padded title={translate('MS_Frequently_Asked_Questions')}>
        {QUESTIONS.map(({ title, text }) => (
          <FAQItem key={title} title={title} descr={text} />
        ))}
      </Section>
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  banner: { aspectRatio: 375 / 184, borderRadius: AppDimens.space_small },
  filling: { width: '100%', height: '100%' },
  example: { alignItems: 'center', gap: AppDimens.space_4, marginBottom: AppDimens.space },
  word: { ...textSmallGrey, fontStyle: 'italic' },
  amount: {
    fontSize: AppDimens.font_size_huge,
    fontWeight: AppDimens.weight_700,
    color: AppColors.baseColor,
  },
  fees: { flexDirection: 'row', gap: AppDimens.space_small },
  fee: { flex: 1, aspectRatio: 173 / 226, borderRadius: AppDimens.space_min },
  benefit: { alignItems: 'center', gap: AppDimens.space_4 },
  title: { ...cardTitle, fontSize: AppDimens.font_size_normal, textAlign: 'center' },
  text: { ...textNormalGrey, textAlign: 'center' },
})
