import { action } from 'mobx'
import { observer } from 'mobx-react-lite'
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { translate } from '@/i18n/translate'
import { ImageButton } from '../buttons/ImageButton'
import { Touchable } from '../buttons/Touchable'
import { GridLayout } from '../display/GridLayout'
import { AppColors } from '../look/AppColors'
import { images } from '../look/images'
import { Picture } from '../look/Picture'
import { ImagePickerModal } from '../media/ImagePickerModal'
import { RemoteImage } from '../media/RemoteImage'

/** A picked picture; one whose `uri` is null stands for the cell that adds more, and comes first. */
export interface GridPicture {
  uri?: string | null
  path?: string
}

/** An observable list, which its owner holds. */
interface PictureList {
  slice(): GridPicture[]
  replace(pictures: GridPicture[]): unknown
}

const replaceAll = action((list: PictureList, pictures: GridPicture[]) => list.replace(pictures))

const ADD: GridPicture = { uri: null }
const isAdd = (picture?: GridPicture) => picture?.uri === null

/** The list holds at most `max` entries, the adding cell included; that one goes when the last place is taken. */
function withAdded(pictures: GridPicture[], added: GridPicture[], max: number) {
  const all = [...pictures.filter((picture) => !isAdd(picture)), ...added].slice(0, max)
  return all.length < max && pictures.some(isAdd) ? [ADD, ...all] : all
}

/** The cell that adds pictures. */
export const DefaultFirstItem = (list: PictureList, maxNumber: number) => (
  <ImagePickerModal
    maxFiles={maxNumber - list.slice().filter((picture) => !isAdd(picture)).length}
    onCallback={({ source }) => source && replaceAll(list, withAdded(list.slice(), source, maxNumber))}
  >
    <Touchable accessibilityLabel={translate('lang_Add')} style={[IMPKStyles.cell, IMPKStyles.add]}>
      <Picture source={images.icon.plus} size={32} tintColor={AppColors.lightGrey} />
    </Touchable>
  </ImagePickerModal>
)

/** The cell of a picture: it opens the picture and can remove it. */
export const DefaultOtherItem = (list: PictureList, maxNumber: number, path: string, index: number) => (
  <View style={IMPKStyles.cell}>
    <Touchable
      style={IMPKStyles.cell}
      accessibilityLabel={`${translate('lang_Attachment_label')} ${index + 1}`}
      onPress={() =>
        BrowseImages(
          list.slice().map((picture) => ({ uri: picture.path })),
          index,
        )
      }
    >
      <RemoteImage source={{ uri: path }} style={IMPKStyles.picture} />
    </Touchable>
    <ImageButton
      icon={images.icon.close_gw}
      accessibilityLabel={translate('lang_delete')}
      style={IMPKStyles.remove}
      imageStyle={IMPKStyles.removeIcon}
      onPress={() => {
        Keyboard.dismiss()
        const rest = list.slice().filter((_, place) => place !== index)
        replaceAll(list, rest.length < maxNumber && !isAdd(rest[0]) ? [ADD, ...rest] : rest)
      }}
    />
  </View>
)

export interface ImagePickerGridProps {
  destArray: PictureList
  maxNumber: number
  col?: number
  style?: StyleProp<ViewStyle>
}

/** The pictures of a form in a grid, with a cell that adds more. */
export const ImagePickerGrid = observer(function ImagePickerGrid({
  destArray,
  maxNumber,
  col = 4,
  style,
}: ImagePickerGridProps) {
  return (
    <GridLayout
      flat={false}
      spacing={10}
      numColumns={col}
      data={destArray.slice()}
      style={[IMPKStyles.grid, style]}
      renderItem={({ item, index }) =>
        isAdd(item)
          ? DefaultFirstItem(destArray, maxNumber)
          : DefaultOtherItem(destArray, maxNumber, item.path ?? '', index)
      }
    />
  )
})

export const IMPKStyles = StyleSheet.create({
  grid: { backgroundColor: AppColors.white },
  cell: { flex: 1 },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: 6,
  },
  picture: { flex: 1, borderRadius: 6 },
  remove: { position: 'absolute', top: -6, left: -6 },
  removeIcon: { width: 20, height: 20, borderRadius: 10, backgroundColor: AppColors.white },
})
