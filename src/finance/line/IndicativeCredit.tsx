import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency, MyParseFloat } from '@/common/numbers'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TextButton } from '@/components/buttons/TextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalWhite, textSmallWhite } from '@/components/look/CommonStyles'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { LedraStore } from './LedraStore'
import { SeaCard } from './SeaCard'

/** The limit that an enquiry has found. */
export const IndicativeLimit = observer(function IndicativeLimit() {
  const { creditLimit, isInReview } = LedraStore
  return (
    <SeaCard>
      <Text style={textNormalWhite}>{translate('CD_your_indicative_credit_limit_is')}</Text>
      <Text style={styles.limit}>
        {MyParseFloat(creditLimit)
          ? `${translate('lang_USD')} ${formatCurrency(creditLimit, 0)}`
          : EMPTY_PLACEHOLDER}
      </Text>
      <Text style={textSmallWhite}>{translate('CD_amount_is_indicative_only')}</Text>
      {isInReview && <Text style={textSmallWhite}>{translate('CD_documents_in_review')}</Text>}
    </SeaCard>
  )
})

/** The same with what can be done to get it, or a better one. */
export const IndicativeCredit = observer(function IndicativeCredit({
  showReAccessButton,
}: {
  showReAccessButton?: boolean
}) {
  const { activeLedra, closeIndicativeCreditModal, reAssessCredit } = LedraStore
  const open = (screen: 'CreditBasicInfoScreen' | 'CreditUploadAttachmentsScreen') => () => {
    closeIndicativeCreditModal()
    NavigationService.navigate(screen)
  }
  return (
    <Section>
      <IndicativeLimit />
      <ActionBar
        actions={[
          {
            title: translate('CD_upload_documents'),
            titleStyle: styles.button,
            onPress: open('CreditUploadAttachmentsScreen'),
          },
          {
            title: translate('ME_mybusiness_Credit_Activate_Now_btn'),
            titleStyle: styles.button,
            onPress: activeLedra,
          },
        ]}
      />
      <View style={styles.more}>
        <TextButton
          buttonText={translate('CD_additional_information')}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          onPress={open('CreditBasicInfoScreen')}
        />
        {showReAccessButton && (
          <TextButton
            buttonText={translate('CD_reassess')}
            color={AppColors.baseColor}
            fontSize={AppDimens.font_size_normal}
            onPress={() => void reAssessCredit()}
          />
        )}
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  limit: {
    fontSize: AppDimens.MySize(30),
    fontWeight: AppDimens.weight_700,
    color: AppColors.white,
  },
  button: { fontSize: AppDimens.font_size_normal },
  more: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-evenly',
    gap: AppDimens.space_min,
    paddingBottom: AppDimens.space_min,
  },
})
