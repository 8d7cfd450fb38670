import { type ReactElement, useEffect, useState } from 'react'
import { Text, View } from 'react-native'
import { useSharedValue, withRepeat, withTiming } from 'react-native-reanimated'
import { Touchable } from '@/components/buttons/Touchable'
import { images } from '@/components/look/images'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ArticleCardStrip } from '../named/ArticleCardStrip'
import { BannerContainer } from '../named/BannerContainer'
import { BoxShadow } from '../named/BoxShadow'
import { ButtonLayout } from '../named/ButtonLayout'
import { CollapsibleHeader } from '../named/CollapsibleHeader'
import { CommonText } from '../named/CommonText'
import { CountTabBar } from '../named/CountTabBar'
import { renderCoupon } from '../named/CouponTag'
import { DownloadProgressBar } from '../named/DownloadProgressBar'
import { HolderTextLayout } from '../named/HolderTextLayout'
import { InsSnpLayout } from '../named/InsSnpLayout'
import { InsSnpTitle } from '../named/InsSnpTitle'
import { MarketPlace } from '../named/MarketPlace'
import { NameCountTabBar } from '../named/NameCountTabBar'
import { NewsLayout } from '../named/NewsLayout'
import { MSProductPriceComponent } from '../named/PriceText'
import { SegmentedControl } from '../named/SegmentedControl'
import { SegmentTabBar } from '../named/SegmentTabBar'
import { ToolTypeCard } from '../named/ToolTypeCard'
import { TwoColumnLayout } from '../named/TwoColumnLayout'
import { ArticleBody } from './ArticleBody'
import { CountryFlag, FlagView } from './CountryFlag'
import { DashedLine, Divider, VerticalLine } from './Divider'
import { FittingText } from './FittingText'
import { GridLayout } from './GridLayout'
import { IconLabel } from './IconLabel'
import { InfoRow, TextPairRow } from './InfoRow'
import { ButtonTopNote, NoteBar, NoteTipBar, ShadowNote } from './NoteBar'
import { RecommendedServices } from './RecommendedServices'
import { RotatingImage } from './RotatingImage'
import { setRecommendations } from './recommendations'
import { SpinningLoadingImage } from './SpinningLoadingImage'
import { StarRatingBar } from './StarRatingBar'
import { TagGroup, TagView } from './TagGroup'

const nothing = () => {}
const NOTE = 'Prices are those of the last trading day and may have changed since.'

function ScrolledHeader() {
  const scrollY = useSharedValue(0)
  useEffect(() => {
    scrollY.value = withRepeat(withTiming(100, { duration: 3000 }), -1, true)
  }, [scrollY])
  return <CollapsibleHeader scrollY={scrollY} title="Northern Light" />
}

function Arrow() {
  const [isOpen, setOpen] = useState(false)
  return (
    <Touchable accessibilityLabel="Turn" style={{ padding: 12 }} onPress={() => setOpen(!isOpen)}>
      <RotatingImage source={images.icon.icon_show_more} style={{ width: 20, height: 20 }} rotate={isOpen} />
    </Touchable>
  )
}

const cell = ({ item }: { item: string }) => (
  <Text style={{ backgroundColor: '#E6F1FA', padding: 8 }}>{item}</Text>
)

const way = { navi: { navigate: nothing }, router: 'newsListNew' }

export const samples: Record<string, () => ReactElement> = {
  FittingText: () => (
    <View style={{ flexDirection: 'row', gap: 12 }}>
      {['Фрахтование', 'Ship Supply', '船舶供应'].map((name, _, names) => (
        <View key={name} style={{ width: 60 }}>
          <FittingText row={names} room={60} fontSize={12}>
            {name}
          </FittingText>
        </View>
      ))}
    </View>
  ),
  'ToolTypeCard, HolderTextLayout, ButtonLayout, NewsLayout': () => (
    <View style={{ gap: 12 }}>
      <ToolTypeCard title="lang_News" icon={images.icon.news} router="newsListNew" onPress={nothing} />
      <HolderTextLayout title="Ships for sale" holder={images.home.home_Mask_Group} {...way} />
      <ButtonLayout title="Search" icon={images.home.home_vessel_blue} color="#0B2240" {...way} />
      <NewsLayout data={['Capesize rates firm']} index={0} navi={way.navi} routeName={way.router} />
    </View>
  ),
  'InsSnpTitle, InsSnpLayout, MarketPlace': () => (
    <View style={{ gap: 12 }}>
      <InsSnpTitle title="Ships for sale" subTitle="More" {...way} />
      <View style={{ width: 180 }}>
        <InsSnpLayout
          icon={images.home.home_Mask_Group}
          title="NORTHERN LIGHT"
          vesselType="Bulk carrier"
          dwt={82000}
          builtYear={2014}
          builtCountry="Japan"
          sellStatus={0}
          {...way}
        />
      </View>
      <View style={{ width: 180 }}>
        <MarketPlace title="Chartering" subTitle="Cargoes" icon={images.home.home_Mask_Group} {...way} />
      </View>
    </View>
  ),
  ArticleCardStrip: () => (
    <ArticleCardStrip
      navigation={NavigationService}
      list={[
        { id: '1', title: 'Capesize rates firm on iron ore demand', sourceUrl: '', updateTime: '2026-06-01' },
        { id: '2', title: 'Bunker prices ease', sourceUrl: '', updateTime: '2026-06-02' },
      ]}
    />
  ),
  'Divider, DashedLine, VerticalLine': () => (
    <>
      <Divider marginLeft={15} marginRight={15} marginTop={8} marginBottom={8} />
      <DashedLine />
      <View style={{ flexDirection: 'row', alignItems: 'center', height: 44, gap: 12 }}>
        <CommonText content="Left" />
        <VerticalLine />
        <CommonText content="Right" />
      </View>
    </>
  ),
  MSProductPriceComponent: () => (
    <>
      <MSProductPriceComponent price={1234.5} uom="MT" isDef />
      <MSProductPriceComponent isRFQ />
    </>
  ),
  'CountryFlag, FlagView, renderCoupon': () => (
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
      {['SG', 'JP', 'NO', 'NP', 'CH', ''].map((code) => (
        <CountryFlag key={code} code={code} size={32} />
      ))}
      <FlagView code="ANY" size={32} />
      {renderCoupon('5 % off')}
    </View>
  ),
  StarRatingBar: () => (
    <>
      <StarRatingBar value={3.5} />
      <StarRatingBar value={2} size={30} label="Service" onPress={nothing} />
    </>
  ),
  ArticleBody: () => (
    <ArticleBody
      text={
        '## How it works\n- Lessons in the **morning**\n- Practice in the *afternoon* ![](https://stranger.example/quay.png)\n\n---\nBring your papers, and read [what others say](https://harborly.example).'
      }
    />
  ),
  'TagView, TagGroup': () => (
    <>
      <TagGroup
        dataValue={[
          { name: 'Tanker', checked: true },
          { name: 'Dry bulk' },
          { name: 'Container' },
          { name: 'Gas' },
        ]}
      />
      <View style={{ flexDirection: 'row' }}>
        <TagView data="LNG" />
      </View>
    </>
  ),
  'InfoRow, TextPairRow': () => (
    <>
      <InfoRow textLeft="Vessel" textRight="Northern Light" code="NO" />
      <InfoRow
        textLeft="Date and time of the last known position"
        textRight="12 Aug 2025 14:30, Singapore Strait"
      />
      <InfoRow textLeft="Phone" textRight="+65 6123 4567" icon={images.icon.tel} onPress={nothing} />
      <InfoRow textLeft="Draught" />
      <TextPairRow textLeft="Flag" textRight="Norway" code="NO" />
      <TextPairRow textLeft="Class" />
    </>
  ),
  'NameCountTabBar, CountTabBar': () => (
    <>
      <NameCountTabBar tabs={[0, 1]} tabsName={['Received', 'Sent']} countArray={[3]} />
      <CountTabBar
        tabs={[0, 1, 2, 3]}
        tabsName={['Open', 'On subjects', 'Fixed', 'Enquiry management']}
        countArray={[12, 4]}
        remindList={[0, 2]}
        noteText={NOTE}
      />
    </>
  ),
  'SegmentTabBar, SegmentedControl': () => (
    <View style={{ backgroundColor: '#0B2240', paddingVertical: 12, gap: 12 }}>
      <View style={{ height: 44 }}>
        <SegmentTabBar tabs={['Buy', 'Sell']} />
      </View>
      <SegmentedControl
        values={['For review', 'History', 'Invite']}
        badges={[0, 1]}
        segmentStyles={{ borderRadius: 10 }}
      />
    </View>
  ),
  'GridLayout, TwoColumnLayout': () => (
    <>
      <GridLayout flat={false} data={['1', '2', '3', '4', '5', '6']} renderItem={cell} />
      <GridLayout flat={false} square={false} numColumns={3} data={['A', 'B', 'C', 'D']} renderItem={cell} />
      <TwoColumnLayout
        data={[{ name: 'Left' }, { name: 'Right' }, { name: 'Both', oneColumn: true }, { name: 'Left' }]}
        renderChild={({ childData, childIndex, style }) => (
          <TextPairRow key={childIndex} textLeft={childData.name} containerStyle={style} />
        )}
      />
    </>
  ),
  'NoteBar, ButtonTopNote, ShadowNote, NoteTipBar': () => (
    <>
      <NoteBar text="Prices in US dollars." />
      <ButtonTopNote text={NOTE} />
      <ShadowNote text={NOTE} />
      <NoteTipBar text={NOTE} />
    </>
  ),
  'BoxShadow, BannerContainer': () => (
    <View style={{ height: 120, alignItems: 'center', paddingTop: 20 }}>
      <BannerContainer>
        <BoxShadow setting={{ width: 300, height: 80, border: 12, radius: 8, opacity: 0.2, y: 4 }}>
          <View style={{ height: 80, borderRadius: 8, backgroundColor: 'white' }} />
        </BoxShadow>
      </BannerContainer>
    </View>
  ),
  RotatingImage: () => <Arrow />,
  SpinningLoadingImage: () => <SpinningLoadingImage />,
  IconLabel: () => <IconLabel text="12 open vessels" icon={images.icon.next} />,
  DownloadProgressBar: () => <DownloadProgressBar size={100} progress={45} />,
  CollapsibleHeader: () => <ScrolledHeader />,
  RecommendedServices: () => {
    setRecommendations(() => [
      { title: 'Bunkering', icon: images.icon.ic_oil, route: 'BunkerNavigator' },
      { title: 'Chartering', icon: images.icon.ic_chartering, route: 'CharteringNavigator' },
      { title: 'Buying and selling ships', icon: images.icon.ic_shipsales, route: 'SNPNavigator' },
    ])
    return <RecommendedServices showBuTypeData="CH" />
  },
}
