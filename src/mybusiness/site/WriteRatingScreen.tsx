/*
 * Lays out a review form with a company's head, three rows of stars and a box for text.
 * `RecordPage` gets no `store`, as there is nothing to load. What is entered stays in local state,
 * the text in the screen and each score in its own row, and is gone once the screen unmounts.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { BottomButton } from '@/components/buttons/BottomButton'
import { StarRatingBar } from '@/components/display/StarRatingBar'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { CompanyHead } from './CompanyHead'

/**
 * Goes to `CompanyHead` where the site's pages pass loaded details, so a field that `CompanyHead`
 * comes to require has to be added here as well.
 */
const SAMPLE = {
  companyName: 'Sample Marine Supplies Pte. Ltd.',
  rating: 4.8,
  countryCode: 'SG',
  countryName: 'Singapore',
  bussiType: 'Supplier',
  isVerify: true,
}

/**
 * Keys and not texts, because a translation made when the module loads would stay in the language
 * of that moment. Each one also serves as the React key of its row, so none may occur twice.
 */
const ROWS = [
  'SS_Supplier_WriteRatingScreen_Price_label',
  'Supplier_WriteRatingScreen_Quantity_label',
  'Supplier_WriteRatingScreen_Service_label',
]

/** How a review of a company is laid out, with a sample company. Nothing of it is sent: invitations lead to the real one. */
export default observer(function WriteRatingScreen({ navigation }: ScreenProps) {
  const [review, setReview] = useState('')
  return (
    <RecordPage
      title={translate('Supplier_WriteRatingScreen_commonheader_title')}
      navigation={navigation}
      contentStyle={styles.page}
      foot={<BottomButton title={translate('lang_Send')} onPress={() => {}} />}
    >
      <CompanyHead look="band" company={SAMPLE} />
      <View style={styles.content}>
        <Section title={translate('Supplier_WriteRatingScreen_WriteReview_label')} padded>
          {ROWS.map((label) => (
            <StarScoreRow key={label} text={translate(label)} />
          ))}
        </Section>
        <Section title={translate('Supplier_WriteRatingScreen_YourReview_label')} padded>
          <RemarksBox
            accessibilityLabel={translate('Supplier_WriteRatingScreen_YourReview_label')}
            placeholder={translate('ME_mybusiness_StarReview_YourReview_placeholder')}
            style={styles.text}
            inputStyle={styles.input}
            value={review}
            onChangeText={setReview}
          />
        </Section>
      </View>
    </RecordPage>
  )
})

/**
 * Each row keeps its own score, so the three change independently and the screen does not learn
 * their values. Code that needs them together would have to hold the state in the screen.
 */
function StarScoreRow({ text }: { text: string }) {
  // Starts at 4, so a row shows a score before it is touched. The bar and the number beside it
  // read the same value and cannot differ.
  const [rating, setRating] = useState(4)
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{text}</Text>
      <StarRatingBar label={text} color={AppColors.yellow} value={rating} onPress={setRating} />
      <Text style={textSmallGrey}>{formatCurrency(rating, 1)}</Text>
    </View>
  )
}

/**
 * `page` and `content` have the same values as in `SitePage`, which keeps this layout in line with
 * a company's other pages; change them together.
 */
const styles = StyleSheet.create({
  page: { padding: 0, gap: 0 },
  content: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 44, gap: AppDimens.space_small },
  label: { ...textNormalBlack, flex: 1 },
  text: { padding: 0 },
  input: { minHeight: 168 },
})
