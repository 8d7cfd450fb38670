import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Room } from '@/components/page/Room'
import { CrewTexts } from '../CrewTexts'
import { vesselPictures } from '../vesselPictures'

interface VesselTypesProps {
  chosen: string
  onChoice(vesselType: string): void
}

export const VesselTypes = observer(function VesselTypes({ chosen, onChoice }: VesselTypesProps) {
  return (
    <Room store={{ isAwaited: CrewTexts.awaitsVesselTypes }} height={CHIP} style={styles.room}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.chips}>
        {CrewTexts.vesselTypes.map(({ dicKey, display }) => {
          const isChosen = dicKey === chosen
          const picture = vesselPictures[dicKey]
          return (
            <Touchable
              key={dicKey}
              accessibilityRole="radio"
              aria-checked={isChosen}
              accessibilityLabel={display}
              onPress={() => onChoice(dicKey)}
              style={[styles.chip, isChosen && styles.chosen]}
            >
              <Picture
                source={isChosen ? images.icon.icon_bunker_check : images.icon.icon_bunker_uncheck}
                size={18}
                style={styles.mark}
              />
              {picture && <Picture source={picture} size={40} />}
              <Text style={styles.text}>{display}</Text>
            </Touchable>
          )
        })}
      </ScrollView>
    </Room>
  )
})

const CHIP = 92

const styles = StyleSheet.create({
  room: { marginBottom: AppDimens.margin },
  chips: { gap: AppDimens.space_min, paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.margin },
  chip: {
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: AppDimens.space_4,
    minWidth: 96,
    minHeight: CHIP,
    padding: AppDimens.space_min,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  chosen: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  mark: { position: 'absolute', top: AppDimens.space_4, right: AppDimens.space_4 },
  text: { ...textSmallBlack, textAlign: 'center' },
})
