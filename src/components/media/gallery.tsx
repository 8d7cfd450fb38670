/*
 * Collects samples of the media components and some related ones, each under a name with a
 * function that returns what to draw. The entries show a component in several states side by side,
 * with addresses built from the two configured base URLs. Samples whose data changes while they
 * are shown create it once in `useState`, and the others pass fixed values. Nothing is drawn until
 * a caller takes an entry from `samples` and renders it.
 */
import { observable } from 'mobx'
import { type ReactElement, useState } from 'react'
import { Text, View } from 'react-native'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { BrowseImages } from '@/core/feedback/imageViewer'
import { FILE_BUCKET_URL, SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { Button } from '../buttons/Button'
import { AttachmentLabelList } from '../named/AttachmentLabelList'
import { AttachmentUploadList } from '../named/AttachmentUploadList'
import { type GridPicture, ImagePickerGrid } from '../named/ImagePickerGrid'
import { PlaceholderImage } from '../named/PlaceholderImage'
import { previewImages } from '../named/previewImages'
import { BadgeIcon, CountBadge } from './BadgeIcon'
import { DocumentUploadSection } from './DocumentUploadSection'
import { RemoteImage } from './RemoteImage'

/**
 * The words go into the address unencoded, so they should be plain ones like those used below.
 */
const scene = (words: string) => `${SOURCE_URL}/pictures/scene/600/400/${words}.svg`
const document = `${FILE_BUCKET_URL}certificate.pdf`
const missing = `${SOURCE_URL}/pictures/none`

/**
 * Without `as const`, `row` and `wrap` would widen to plain strings, which the style types do not
 * accept.
 */
const row = { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 16 } as const
const cell = { width: 104, height: 72, borderRadius: 6 }

export const samples: Record<string, () => ReactElement> = {
  // The source comes as a text, as an object with `url` and as undefined, since `RemoteImage`
  // takes it in any form.
  RemoteImage: () => (
    <View style={row}>
      <RemoteImage source={scene('Aurora')} style={cell} />
      <RemoteImage source={{ url: missing }} style={cell} />
      <RemoteImage source={undefined} style={cell} />
      <PlaceholderImage source={scene('Borealis')} style={cell} />
      <PlaceholderImage source={missing} style={cell} />
    </View>
  ),
  // These counts meet each case of `CountBadge`: 5 and 42 show as they are, 250 becomes "99+", and
  // 0 leaves the bare icon.
  BadgeIcon: () => (
    <View style={[row, { gap: 32, padding: 24 }]}>
      {[5, 42, 250, 0].map((count) => (
        <BadgeIcon key={count} badgeValue={count} />
      ))}
      <BadgeIcon badgeType="dot" />
      <CountBadge text="7" />
    </View>
  ),
  'Image viewer': () => (
    <View style={{ padding: 16, gap: 16 }}>
      <Button
        title="Three pictures"
        onPress={() =>
          BrowseImages([scene('One'), scene('Two'), scene('Three')], 1, {
            title: 'MV Aurora',
            enableSave: true,
          })
        }
      />
      <Button
        title="Labelled groups"
        onPress={() =>
          previewImages({
            imageData: [
              { url: scene('Deck'), display: 'Deck', selectIndex: 1, count: 1 },
              { url: missing, display: 'Engine', selectIndex: 1, count: 2 },
              { url: scene('Engine'), display: 'Engine', selectIndex: 2, count: 2 },
            ],
            imageIndex: 0,
            onImageChange: () => undefined,
          })
        }
      />
    </View>
  ),
  ImagePickerGrid: function Sample() {
    // The initializer runs once, so the grid keeps the same observable array. Built in the body,
    // it would be replaced on each redraw and lose what the user has picked.
    const [pictures] = useState(() =>
      observable.array<GridPicture>([{ uri: null }, { path: scene('One') }, { path: scene('Two') }]),
    )
    return <ImagePickerGrid destArray={pictures} maxNumber={6} style={{ padding: 16 }} />
  },
  // The first list begins with a file from `defValue`; the other two are given none.
  AttachmentUploadList: () => (
    <View style={{ gap: 12 }}>
      <AttachmentUploadList
        label="Certificates"
        must
        btnTitle="Add attachment"
        defValue={[{ fileName: 'Class certificate.pdf', type: 'pdf', url: document }]}
      />
      <AttachmentUploadList label="Delivery note" btnTitle="Upload file" singleUpload />
      <AttachmentUploadList label="Locked" btnTitle="Add attachment" enable={false} />
    </View>
  ),
  DocumentUploadSection: function Sample() {
    // Made once for the same reason: the section changes this store, and a new one would bring
    // removed files back.
    const [store] = useState(() => {
      const made = new DocumentsStore()
      // The size is in bytes, 180 times 1024.
      const file = { type: 'application/pdf', size: 184_320 }
      // One record for each state that `statusOf` tells apart. The first has a server address and
      // counts as uploaded, the second is on its way, and the third has neither an address nor an
      // upload running, so it shows as failed and can be sent again. The `uri` values differ
      // because they serve as row keys and name the file to retry.
      made.documents = [
        { ...file, uri: '1', name: 'Invoice.pdf', isUploading: false, remoteUri: document },
        { ...file, uri: '2', name: 'Certificate of registry.pdf', isUploading: true },
        { ...file, uri: '3', name: 'Crew list.pdf', isUploading: false },
      ]
      return made
    })
    return (
      <DocumentUploadSection documentObservable={store} headerTitleText="Documents" uploadBtnText="Upload" />
    )
  },
  // Only the second file has a `desc`, so the list is seen with a short name alone and with a long
  // text.
  AttachmentLabelList: () => (
    <View style={{ padding: 16, backgroundColor: '#fff' }}>
      <Text>Files</Text>
      <AttachmentLabelList
        files={[
          { name: 'invoice.xlsx', type: 'xlsx', path: 'a' },
          {
            name: 'x.pdf',
            desc: 'Bunker delivery note of the first delivery in Singapore, signed',
            type: 'pdf',
            path: 'b',
          },
        ]}
        onItemPress={() => undefined}
      />
    </View>
  ),
}
