/*
 * Draws the middle part of the home page: a carousel of featured services beside two fixed cards,
 * then a bar that leads to a custom request and a row for other services. What is featured comes
 * from the home store, which loads it along with the first page of recommendations. Without it the
 * two cards take the full width. Taps on a banner, a card or the custom bar report their step to
 * the store and then open the next screen; the two links to lists of services report nothing.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { TextButton } from '@/components/buttons/TextButton'
import { Touchable } from '@/components/buttons/Touchable'
import { Carousel } from '@/components/display/Carousel'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { cardTitle, textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { isChinese } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import type { ServiceSummary } from '../records'
import { openService } from '../service/openService'
import { pictureOf } from '../service/pictureOf'
import type { MarineServiceHomeStore } from './MarineServiceHomeStore'

/**
 * The page opens inside the app and cannot see the app's language, so the address carries it:
 * zh_CN for Chinese and en_US for every other language. Being a function, it asks for the language
 * at the tap, and a change of language in between is respected.
 */
const openEndorsement = () =>
  NavigationService.navigate('webDetails', {
    title: translate('MS_Crew_Endorsement'),
    url: `${SOURCE_URL}/panama/crew-endorsement?lang=${isChinese() ? 'zh_CN' : 'en_US'}`,
  })

/** What stands out, what every ship needs, and the way to ask for all else. */
export const Highlights = observer(function Highlights({ home }: { home: MarineServiceHomeStore }) {
  const { bannerList, banners } = home
  // While banners load, the stage is held open as an empty dark panel, so that the cards need not
  // move when the banners arrive. If loading ends with none, it goes away and the cards stand side
  // by side.
  const hasStage = bannerList.length > 0 || banners.isLoading
  const { ruda_zi_dariri, crew_endorsement, empty_message, icon_white_allow } = images.marineService
  return (
    <>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.heading}>
          {translate('MS_Recommended_Services')}
        </Text>
        <TextButton
          buttonText={translate('MS_standard_services_2')}
          color={AppColors.baseColor}
          fontSize={AppDimens.font_size_normal}
          onPress={() => NavigationService.navigate('StandardServicesScreen')}
        />
      </View>
      <View style={hasStage && styles.row}>
        {hasStage && (
          <View style={styles.stage}>
            {bannerList.length > 0 && (
              <Carousel width={STAGE} autoplayTimeout={5000}>
                {bannerList.map((service) => (
                  <Featured
                    key={service.id}
                    service={service}
                    onPress={() => {
                      // One step for all banners: the report tells that a featured service was
                      // opened, not which one.
                      home.report('M7')
                      openService(service)
                    }}
                  />
                ))}
              </Carousel>
            )}
          </View>
        )}
        <View style={[styles.cards, !hasStage && styles.alone]}>
          <Card
            title={translate('MS_ruda_zi_dariri')}
            picture={ruda_zi_dariri}
            onPress={() => {
              // As with the other taps here, the report comes before the navigation, so it is made
              // while this page is still the current one.
              home.report('M8')
              NavigationService.navigate('CashToMasterScreen')
            }}
          />
          <Card
            title={translate('MS_Crew_Endorsement')}
            picture={crew_endorsement}
            onPress={() => {
              // The endorsement is a web page rather than a screen of its own, hence the helper
              // above in place of a plain route.
              home.report('M9')
              openEndorsement()
            }}
          />
        </View>
      </View>
      <Touchable
        style={styles.custom}
        onPress={() => {
          // The whole bar is the button; the pill at its end only looks like one and has no press
          // of its own.
          home.report('M10')
          NavigationService.navigate('CustomServiceSupport')
        }}
      >
        <Picture source={empty_message} size={24} />
        <Text style={styles.question}>{translate('MS_find_the_service_you')}</Text>
        <View style={styles.ask}>
          <Text style={styles.askText}>{translate('lang_RFQ_RFQ')}</Text>
          <Picture source={icon_white_allow} size={14} />
        </View>
      </Touchable>
      <Section>
        <FieldRow
          value={translate('MS_other_marine')}
          onPress={() => NavigationService.navigate('OtherMarineAndTechnicalServices')}
        />
      </Section>
    </>
  )
})

interface FeaturedProps {
  service: ServiceSummary
  onPress(): void
}

/**
 * One slide of the carousel. The background is the first child and fills the slide, so the name,
 * photo and link that follow are drawn over it. Its width has to equal the carousel's, or the
 * slides would not line up with its stops.
 */
const Featured = observer(function Featured({ service, onPress }: FeaturedProps) {
  return (
    <Touchable style={styles.featured} onPress={onPress}>
      <Picture source={images.marineService.bg_01} contentFit="cover" style={StyleSheet.absoluteFill} />
      <Text numberOfLines={2} style={styles.name}>
        {service.serviceName}
      </Text>
      <PlaceholderImage needResize source={{ uri: pictureOf(service) }} style={styles.photo} />
      <View style={styles.more}>
        <Text style={styles.moreText}>{translate('SP_view_more')}</Text>
        <Picture source={images.icon.arrow_right_grey} size={12} tintColor={AppColors.baseColor} />
      </View>
    </Touchable>
  )
})

interface CardProps {
  title: string
  picture: PictureSource
  onPress(): void
}

/**
 * The picture fills the card behind the title, which sits in a white pill at the bottom to stay
 * readable on any picture. The card has no size of its own: flex lets two of them share a column
 * beside the stage or a row without it.
 */
const Card = ({ title, picture, onPress }: CardProps) => (
  <Touchable style={styles.card} onPress={onPress}>
    <Picture source={picture} contentFit="cover" style={StyleSheet.absoluteFill} />
    <View style={styles.pill}>
      <Text numberOfLines={2} style={styles.pillText}>
        {title}
      </Text>
    </View>
  </Touchable>
)

/**
 * These stand below the components that use them, which works because a component reads them only
 * when it is drawn, after the module has run. The styles read them at once, so they have to stay
 * above those.
 */
const GAP = AppDimens.space_small
const CARDS = MySize(132)
/**
 * Three gaps are taken off: the page's margin on the left, the one between stage and cards, and
 * the margin on the right. With a width of 390, a gap of 12 and cards of 132, the stage gets 390 -
 * 36 - 132 = 222.
 */
const STAGE = AppDimens.width - 3 * GAP - CARDS
/**
 * Shared by the row and the slides. Two stacked cards divide it with one gap between them: with
 * 212 and a gap of 12, each is 100 high, and the cards keep that height when they stand side by
 * side.
 */
const HEIGHT = MySize(212)

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: GAP, marginTop: AppDimens.space_min },
  heading: { ...cardTitle, flex: 1 },
  row: { flexDirection: 'row', gap: GAP, height: HEIGHT },
  stage: {
    width: STAGE,
    overflow: 'hidden',
    borderRadius: GAP,
    backgroundColor: AppColors.darkBlue,
  },
  featured: {
    justifyContent: 'space-between',
    width: STAGE,
    height: HEIGHT,
    padding: GAP,
    paddingBottom: AppDimens.space_large,
  },
  name: { ...cardTitle, color: AppColors.white },
  photo: {
    alignSelf: 'center',
    width: STAGE - 2 * GAP,
    height: MySize(100),
    borderRadius: AppDimens.space_min,
  },
  more: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.space_least,
    paddingVertical: AppDimens.space_4,
    borderRadius: 12,
    backgroundColor: AppColors.lightBlue,
  },
  moreText: { fontSize: AppDimens.font_size_small, color: AppColors.baseColor },
  cards: { flexGrow: 1, flexShrink: 1, gap: GAP },
  // Side by side, where nothing stands out at the port.
  alone: { flexDirection: 'row', height: (HEIGHT - GAP) / 2 },
  card: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden', borderRadius: GAP },
  pill: {
    margin: AppDimens.space_6,
    padding: AppDimens.space_4,
    borderRadius: 12,
    backgroundColor: AppColors.white,
  },
  pillText: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_small,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  custom: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 56,
    paddingHorizontal: GAP,
    paddingVertical: AppDimens.space_min,
    borderRadius: GAP,
    backgroundColor: AppColors.lightBlue,
  },
  question: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  ask: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_4,
    minHeight: 32,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: 16,
    backgroundColor: AppColors.darkBlue,
  },
  askText: { fontSize: AppDimens.font_size_normal, color: AppColors.white },
})
