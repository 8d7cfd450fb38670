import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { Picture } from '@/components/look/Picture'
import { Room } from '@/components/page/Room'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { PreviewHead } from '@/kit/page/PreviewHead'
import { CrewTexts } from '../manning/CrewTexts'
import { vesselPictures } from '../manning/vesselPictures'

const open = (seletetvesselType?: string) =>
  NavigationService.navigate('CrewManningScreen', seletetvesselType ? { seletetvesselType } : undefined)

/** A whole crew is asked for by the type of ship. */
export const VesselTiles = observer(function VesselTiles() {
  const { vesselTypes: types, awaitsVesselTypes: isAwaited } = CrewTexts
  const { fontScale } = useWindowDimensions()
  if (types.length === 0 && !isAwaited) return null
  const tile = PICTURE + LINE * fontScale + 2 * AppDimens.space_6
  return (
    <View>
      <PreviewHead
        title={translate('Crew_home_btn_Crew_Manning')}
        subtitle={translate('Crew_home_subTitle_Crew_Manning')}
        onMore={() => open()}
      />
      <Room store={{ isAwaited }} height={tile} style={styles.room}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
          {types.map(({ dicKey, display }) => {
            const picture = vesselPictures[dicKey]
            return (
              <Touchable key={dicKey} style={styles.tile} onPress={() => open(dicKey)}>
                <View style={styles.picture}>{picture && <Picture source={picture} size={36} />}</View>
                <Text numberOfLines={1} style={styles.name}>
                  {display}
                </Text>
              </Touchable>
            )
          })}
        </ScrollView>
      </Room>
    </View>
  )
})

const PICTURE = 54
/** Of a name. */
const LINE = 16

const styles = StyleSheet.create({
  room: { marginTop: AppDimens.space_min, marginHorizontal: AppDimens.space_small },
  tiles: {
    gap: AppDimens.space_min,
    paddingTop: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
  },
  tile: {
    width: 96,
    overflow: 'hidden',
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.white,
  },
  picture: { alignItems: 'center', justifyContent: 'center', height: PICTURE },
  name: {
    ...textSmallBlack,
    lineHeight: LINE,
    paddingHorizontal: AppDimens.space_4,
    paddingVertical: AppDimens.space_6,
    textAlign: 'center',
    backgroundColor: AppColors.lightBlue,
  },
})
