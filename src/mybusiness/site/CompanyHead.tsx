import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { CountryFlag } from '@/components/display/CountryFlag'
import { Stars } from '@/components/display/Stars'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { translate } from '@/i18n/translate'
import type { CompanyDetails } from '../MiniSiteApi'

interface Props {
  company: CompanyDetails
  /** The band stands right below the header of a page. */
  look: 'card' | 'band'
}

/** Whose page it is: name, rating and place. */
export const CompanyHead = observer(function CompanyHead({ company, look }: Props) {
  const { companyName, logoUrl, rating, countryCode, countryName, bussiType, isVerify } = company
  const isBand = look === 'band'
  const small = [textSmallGrey, isBand && styles.light]
  return (
    <View style={[styles.head, isBand && styles.band]}>
      <PlaceholderImage
        source={{ uri: logoUrl }}
        placeholder={images.icon.Company_Placeholder}
        style={[styles.logo, isBand && styles.smallLogo]}
      />
      <View style={styles.texts}>
        <Text accessibilityRole="header" numberOfLines={3} style={[cardTitle, isBand && styles.light]}>
          {companyName}
        </Text>
        <View style={styles.line}>
          {rating ? (
            <>
              <Stars value={rating} size={12} />
              <Text style={small}>{formatCurrency(rating, 1)} / 5.0</Text>
            </>
          ) : (
            <Text style={small}>{translate('lang_No_reviews_yet')}</Text>
          )}
        </View>
        <View style={styles.line}>
          {countryCode && <CountryFlag code={countryCode} style={styles.flag} />}
          <Text style={[small, styles.place]}>{[countryName, bussiType].filter(Boolean).join(' | ')}</Text>
          {isVerify && (
            <View style={styles.verified}>
              <Picture source={images.icon.verify} size={14} style={isBand && styles.lightIcon} />
              <Text style={small}>{translate('minisite_verified')}</Text>
            </View>
          )}
        </View>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small },
  band: {
    paddingHorizontal: AppDimens.margin,
    paddingTop: AppDimens.space_min,
    paddingBottom: AppDimens.margin,
    backgroundColor: AppColors.darkBlue,
  },
  logo: {
    width: 72,
    height: 72,
    borderRadius: AppDimens.space_min,
    overflow: 'hidden',
    backgroundColor: AppColors.white,
  },
  smallLogo: { width: 48, height: 48 },
  texts: { flex: 1, gap: AppDimens.space_4 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: AppDimens.space_6 },
  light: { color: AppColors.white },
  lightIcon: { tintColor: AppColors.white },
  flag: { width: 18, height: 12 },
  place: { flexShrink: 1 },
  verified: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_2 },
})
