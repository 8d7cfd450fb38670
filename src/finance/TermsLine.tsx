import { StyleSheet, Text, View } from 'react-native'
import { gotoTermsWebDetails } from '@/common/pages'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'

interface TermsLineProps {
  checked: boolean
  onPress: () => void
  before: string
  link?: string
  after?: string
  onLink?: () => void
}

/** Agrees to terms that can be read first. */
export const TermsLine = ({
  checked,
  onPress,
  before,
  link = '',
  after = '',
  onLink = gotoTermsWebDetails,
}: TermsLineProps) => (
  <View style={styles.line}>
    <CheckBox checked={checked} accessibilityLabel={before + link + after} onPress={onPress} />
    <Text style={styles.text}>
      <Text aria-hidden onPress={onPress}>
        {before}
      </Text>
      {link ? (
        <Text role="link" style={styles.link} onPress={onLink}>
          {link}
        </Text>
      ) : null}
      {after}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingHorizontal: AppDimens.margin,
  },
  text: { ...textSmallBlack, flex: 1, lineHeight: AppDimens.MySize(18) },
  link: { color: AppColors.baseColor },
})
