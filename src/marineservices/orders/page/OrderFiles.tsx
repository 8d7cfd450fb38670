/*
 * Splits the files of a request into pictures, drawn as a wrapping row of small squares, and other
 * documents, handed to the shared list view. Below both stand the maker and model rows, which are
 * gathered from all the files and not from the pictures alone; a file without a maker adds no
 * rows, even if it names a model.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { isImage } from '@/common/files/kinds'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { RemoteImage } from '@/components/media/RemoteImage'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { fileOf, openFile } from '@/kit/files/files'
import { InfoRows } from '@/kit/record/InfoRows'
import type { ServiceFile } from '../records'

/** What was sent along: pictures to look at, below them the papers, and whose machine they show. A press opens each. */
export const OrderFiles = observer(function OrderFiles({ files }: { files: readonly ServiceFile[] }) {
  // The type is taken from what `fileOf` makes of the record, not from the record itself.
  const pictures = files.filter((file) => isImage(fileOf(file).type))
  // Whatever is not in the first list, found by identity and without a second test of the type.
  // Each file thus lands in exactly one of the two: two images and a PDF give two pictures and one
  // document.
  const documents = files.filter((file) => !pictures.includes(file))
  return (
    <>
      {pictures.length > 0 && (
        <View style={styles.pictures}>
          {pictures.map((picture, index) => (
            <Touchable
              // biome-ignore lint/suspicious/noArrayIndexKey: a picture may come twice
              key={index}
              accessibilityLabel={fileOf(picture).name ?? `${translate('lang_picture')} ${index + 1}`}
              onPress={() => openFile(picture)}
            >
              <RemoteImage source={{ url: fileOf(picture).path }} needResize style={styles.picture} />
            </Touchable>
          ))}
        </View>
      )}
      {documents.length > 0 && <DocumentListView store={{ documents }} preview />}
      <InfoRows
        rows={files.flatMap(({ maker, model }) =>
          maker
            ? [
                { leftText: translate('MS_maker'), rightText: maker },
                { leftText: translate('MS_model'), rightText: model },
              ]
            : [],
        )}
      />
    </>
  )
})

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_small },
  picture: {
    overflow: 'hidden',
    width: 75,
    height: 75,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
})
