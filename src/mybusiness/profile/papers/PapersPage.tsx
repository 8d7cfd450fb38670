import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getAttachmentIcon, getFileNameFromPath, isImage } from '@/common/files/kinds'
import { browseAttachment } from '@/common/pages'
import { AddButton } from '@/components/buttons/AddButton'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { Divider } from '@/components/display/Divider'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { StoredFile } from '../../MiniSiteApi'
import type { PaperKind } from './kinds'
import { Papers } from './Papers'

interface PageProps extends Pick<ScreenProps, 'navigation'> {
  kind: PaperKind
}

/** The papers of one kind: to look at, to delete, and the way to add one. */
export const PapersPage = observer(function PapersPage({ kind, navigation }: PageProps) {
  const [store] = useState(() => new Papers(kind))
  const { page } = store
  useRefresh(page.load, onOpen, onReturn(navigation))
  const add = () => navigation.navigate(kind.addPage)
  const addText = translate(kind.texts.add)
  return (
    <RecordPage title={translate(kind.texts.title)} navigation={navigation} store={page}>
      {(papers) =>
        papers.length > 0 ? (
          <>
            <Section padded>
              {papers.map((paper, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: many have no ids, and some the same name
                <View key={index}>
                  {index > 0 && (
                    <Divider marginTop={AppDimens.space_min} marginBottom={AppDimens.space_min} />
                  )}
                  <PaperRow paper={paper} onDelete={() => void store.remove(paper)} />
                </View>
              ))}
            </Section>
            <AddButton title={addText} onPress={add} />
          </>
        ) : (
          <EmptyView title={translate(kind.texts.none)} action={addText} onAction={add} />
        )
      }
    </RecordPage>
  )
})

interface RowProps {
  paper: StoredFile
  onDelete: () => void
}

const PaperRow = observer(function PaperRow({ paper: { name, path, ext }, onDelete }: RowProps) {
  const type = ext || getFileNameFromPath(path)
  const open = () => browseAttachment({ title: name, type, path, images: [{ type, path }] })
  return (
    <View style={styles.row}>
      <Touchable disabled={!path} style={styles.paper} onPress={open}>
        {isImage(type) ? (
          <PlaceholderImage source={{ uri: path }} style={styles.picture} />
        ) : (
          <Picture source={images.icon[getAttachmentIcon(type)]} size={30} style={styles.icon} />
        )}
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Touchable>
      <ImageButton
        icon={images.icon.delete}
        accessibilityLabel={`${translate('lang_delete')} ${name}`}
        style={styles.delete}
        onPress={onDelete}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  paper: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_small, minHeight: 44 },
  picture: { width: 42, height: 42, borderRadius: AppDimens.space_2, overflow: 'hidden' },
  icon: { marginHorizontal: AppDimens.space_6 },
  name: { ...textNormalBlack, flex: 1 },
  delete: { width: 44, height: 44, marginRight: -AppDimens.space_min },
})
