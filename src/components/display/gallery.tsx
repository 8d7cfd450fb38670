import { type ReactElement, useEffect, useState } from 'react'
import { Text, View } from 'react-native'
import { useSharedValue, withRepeat, withTiming } from 'react-native-reanimated'
import { Touchable } from '@/components/buttons/Touchable'
import { images } from '@/components/look/images'
import { BannerContainer } from '../named/BannerContainer'
import { BoxShadow } from '../named/BoxShadow'
import { CollapsibleHeader } from '../named/CollapsibleHeader'
import { CommonText } from '../named/CommonText'
import { CountTabBar } from '../named/CountTabBar'
import { renderCoupon } from '../named/CouponTag'
import { DownloadProgressBar } from '../named/DownloadProgressBar'
import { NameCountTabBar } from '../named/NameCountTabBar'
import { MSProductPriceComponent } from '../named/PriceText'
import { SegmentedControl } from '../named/SegmentedControl'
import { SegmentTabBar } from '../named/SegmentTabBar'
import { TwoColumnLayout } from '../named/TwoColumnLayout'
import { ArticleBody } from './ArticleBody'
import { CountryFlag, FlagView } from './CountryFlag'
import { DashedLine, Divider, VerticalLine } from './Divider'
import { GridLayout } from './GridLayout'
import { InfoRow, TextPairRow } from './InfoRow'
import { ButtonTopNote, NoteBar, NoteTipBar, ShadowNote } from './NoteBar'
import { RecommendedServices } from './RecommendedServices'
import { RotatingImage } from './RotatingImage'
import { setRecommendations } from './recommendations'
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

export const samples: Record<string, () => ReactElement> = {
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
