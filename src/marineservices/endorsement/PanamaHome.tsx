import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ConversationStore } from '@/chat'
import { formatCurrency } from '@/common/numbers'
import { gotoEndorsementTerms } from '@/common/pages'
import { HeaderBar } from '@/components/header/HeaderBar'
import { StickyTable } from '@/components/lists/StickyTable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import {
  cardTitle,
  homeTitle,
  textNormalGrey,
  textNormalWhite,
  textSmallBlack,
} from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { NumberedSteps } from '../home/NumberedSteps'
import { showTypes } from './showTypes'
import { crewRankData, endorsementTypes } from './tables'

const STEPS = [
  ...['MS_shipowner_manning', 'MS_consul_general', 'MS_shipowner_manning_agency'],
  ...['MS_consul_general_embassy', 'MS_receive_temporary'],
]

/** What the service is, and how an application goes. */
const Introduction = observer(() => (
  <View style={styles.introduction}>
    <View style={styles.banner}>
      <Picture source={images.marineService.bananma_bg} contentFit="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.words}>
        <Text style={styles.title}>{translate('MS_Panama_Seafarers_Endorsement')}</Text>
        {['MS_The_exclusive_collaboration', 'MS_Through_this', 'MS_Your_application_status'].map((key) => (
          <Text key={key} style={textNormalWhite}>
            {translate(key)}
          </Text>
        ))}
      </View>
    </View>
    <Section padded title={translate('MS_One_stop_integrated')}>
      <NumberedSteps steps={STEPS.map((key) => ({ text: translate(key) }))} />
    </Section>
    <Text accessibilityRole="header" style={cardTitle}>
      {translate('MS_Panama_endorsement')}
    </Text>
  </View>
))

/** What is charged besides, who answers questions, and on what terms. */
const Remarks = observer(() => (
  <View style={styles.remarks}>
    <Text accessibilityRole="header" style={cardTitle}>
      {translate('MS_Other_Charges')}
    </Text>
    <Text style={textNormalGrey}>{translate('MS_Endorsement_Duplication')}</Text>
    <Text style={textNormalGrey}>{translate('MS_online_processing_fees')}</Text>
    <Text style={textNormalGrey}>{translate('MS_endorse_questions')}</Text>
    <Text accessibilityRole="header" style={cardTitle}>
      {translate('MS_Sign_up_and')}
    </Text>
    <Text style={textNormalGrey}>
      {`${translate('MS_banama_terms')} `}
      <Text role="link" style={styles.link} onPress={gotoEndorsementTerms}>
        {translate('MS_terms_and_conditions')}
      </Text>
    </Text>
  </View>
))

/** What endorsements by Panama cost for each rank, and the way to apply for them. */
export default observer(function PanamaHome({ navigation }: ScreenProps) {
  return (
    <>
      <HeaderBar
        title={translate('MS_Crew_Endorsement')}
        navigation={navigation}
        rightIcon={images.marineService.chat_white}
        rightLabel={translate('lang_chat')}
        onRightPress={() => void ConversationStore.getMSChat()}
      />
      <PageContainer safeArea={false}>
        <StickyTable
          header={<Introduction />}
          corner={translate('MS_Crew_Rank')}
          columns={endorsementTypes.map(({ typeId: key, type }) => ({
            key,
            title: `${translate(type)}\u00a0ⓘ`,
          }))}
          sections={[{ rows: crewRankData }]}
          keyOf={({ rankId }) => rankId}
          renderFirst={({ rank }) => (
            <Text numberOfLines={2} style={styles.rank}>
              {translate(rank)}
            </Text>
          )}
          renderCell={({ fees }, { key }) => {
            const fee = fees[key]
            return fee ? <Text style={textSmallBlack}>{`S$ ${formatCurrency(fee)}`}</Text> : null
          }}
          firstWidth={124}
          columnWidth={101}
          rowHeight={40}
          onTitlePress={({ key }) => showTypes(key)}
          footer={<Remarks />}
        />
        <BottomButtonBar
          title={translate('MS_apply_now')}
          onPress={() => navigation.navigate('PanamaForm')}
        />
      </PageContainer>
    </>
  )
})

const styles = StyleSheet.create({
  introduction: { gap: AppDimens.space_small, padding: AppDimens.space_small },
  banner: {
    overflow: 'hidden',
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.darkBlue,
  },
  words: { gap: AppDimens.space_min, padding: AppDimens.space },
  title: { ...homeTitle, color: AppColors.white },
  rank: { ...textSmallBlack, marginVertical: 'auto', paddingLeft: AppDimens.margin },
  remarks: { gap: AppDimens.space_min, padding: AppDimens.space },
  link: { color: AppColors.baseColor },
})
