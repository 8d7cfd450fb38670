/*
 * Holds the parts of a page that explains the credit line: its terms, its benefits, the steps for
 * using it and ways to get in touch. The lists at module level keep text keys and pictures, and
 * the texts are looked up during the render. Translated at module level, they would stay in the
 * language of the moment the module was loaded. The styles at the end are shared by all four
 * parts.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { openPhone } from '@/common/phone'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallBlack, textSmallWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { CREDIT_EMAIL, CUSTOMER_CARE_PHONE } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { openLink } from '@/platform/links'
import { ContactButton } from './ContactButton'
import { SeaCard } from './SeaCard'
import { creditTerms } from './terms'
import { WeChatButton } from './WeChatButton'

const { payment, icon } = images

/**
 * `creditTerms()` is called in the render, so its texts are as current as the rest. The caption
 * serves as the React key, which means no two terms may share one.
 */
export const Banner = observer(function Banner() {
  // The value sits inside the text of its unit, so the two run on as one line in two sizes, and
  // the unit keeps the style of the outer text.
  return (
    <SeaCard>
      <View style={styles.head}>
        <Picture source={payment.credit_header_icon} size={36} />
        <View style={styles.fill}>
          <Text style={styles.title}>{translate('CD_optimise_working_capital')}</Text>
          <Text style={textSmallWhite}>{translate('CD_shipowners_with_approved_credit_limit_usage')}</Text>
        </View>
      </View>
      <View style={styles.terms}>
        {creditTerms().map(({ value, unit, caption }) => (
          <View key={caption} style={styles.fill}>
            <Text style={textSmallWhite}>
              <Text style={styles.value}>{value}</Text> {unit}
            </Text>
            <Text style={textSmallWhite}>{caption}</Text>
          </View>
        ))}
      </View>
    </SeaCard>
  )
})

/**
 * The text key is the React key as well, so each may appear only once.
 */
const BENEFITS = [
  { picture: payment.quick_approval, text: 'CD_quick_approval' },
  { picture: payment.seamless_payment_experience, text: 'CD_seamless_payment_experience' },
  { picture: payment.supported_by, text: 'CD_supported_by' },
  { picture: payment.enhanced_credit, text: 'CD_enhanced_credit' },
]

/**
 * The benefits share the row in equal widths. A fifth one would narrow them all rather than start
 * a second row.
 */
export const Benefits = observer(function Benefits() {
  return (
    <Section title={translate('CD_ledras_benefits')} padded>
      <View style={styles.row}>
        {BENEFITS.map(({ picture, text }) => (
          <View key={text} style={styles.benefit}>
            <Picture source={picture} size={32} />
            <Text style={styles.caption}>{translate(text)}</Text>
          </View>
        ))}
      </View>
    </Section>
  )
})

/**
 * The order is what the reader sees as numbers: `CD_confirm_order` is third and gets a 3. A step
 * put in between renumbers those after it.
 */
const STEPS = [
  'CD_place_orders_or_rfqs_online',
  'CD_chose_ledra_as_payment',
  'CD_confirm_order',
  'CD_repayment_in_30_day',
]

/**
 * Numbers come from the position, counted from 1, and are not part of the texts.
 */
export const HowToUse = observer(function HowToUse() {
  return (
    <Section title={translate('CD_how_to_use_ledras')} padded>
      {STEPS.map((text, index) => (
        <View key={text} style={styles.step}>
          <Text style={styles.number}>{index + 1}</Text>
          <Text style={[textNormalBlack, styles.fill]}>{translate(text)}</Text>
        </View>
      ))}
    </Section>
  )
})

/**
 * Offers phone, mail and two messengers. The phone number and the address are used both as the
 * text shown and as the target of the press, so the two cannot differ. The WhatsApp link has
 * neither number nor message in it and so names no recipient.
 */
export const FindOutMore = observer(function FindOutMore() {
  // `void` marks that nobody waits for these calls: the press handler returns at once.
  return (
    <Section title={translate('CD_find_out_more')}>
      <FieldRow
        label={translate('CD_hotline')}
        layout="beside"
        frame="line"
        value={CUSTOMER_CARE_PHONE}
        onPress={() => void openPhone(CUSTOMER_CARE_PHONE)}
      />
      <FieldRow
        label={translate('CD_email')}
        layout="beside"
        value={CREDIT_EMAIL}
        onPress={() => void openLink(`mailto:${CREDIT_EMAIL}`)}
      />
      <View style={styles.contacts}>
        <ContactButton
          icon={icon.icon_whatsapp}
          name="WhatsApp"
          onPress={() => void openLink('whatsapp://')}
        />
        <WeChatButton />
      </View>
    </Section>
  )
})

/**
 * The number of a step is a disc: a radius of 12 is half of 24, and a line height of 24 centres
 * the digit in it. These sizes must change together. `overflow` clips the background to the round
 * shape. `minHeight` in `step` is a lower bound, so a step whose text wraps grows instead of being
 * cut off. `fill` gives the text the rest of the line, and in the banner it makes the terms
 * equally wide.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  title: {
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_700,
    color: AppColors.white,
  },
  row: { flexDirection: 'row', gap: AppDimens.space_min },
  terms: { flexDirection: 'row', gap: AppDimens.space_small },
  value: { fontSize: AppDimens.font_size_huge, fontWeight: AppDimens.weight_700 },
  benefit: { flex: 1, alignItems: 'center', gap: AppDimens.space_min },
  caption: { ...textSmallBlack, textAlign: 'center' },
  step: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small, minHeight: 40 },
  number: {
    width: 24,
    height: 24,
    overflow: 'hidden',
    borderRadius: 12,
    lineHeight: 24,
    textAlign: 'center',
    color: AppColors.white,
    backgroundColor: AppColors.baseColor,
  },
  contacts: { flexDirection: 'row', gap: AppDimens.space_min, padding: AppDimens.space_small },
})
