import { observable } from 'mobx'
import { type ReactElement, useState } from 'react'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { SOURCE_URL } from '@/core/settings/ApiEndpoints'
import { Section } from '../page/Section'
import { CollapsibleImageSection, type CollapsibleImages } from './CollapsibleImageSection'
import { DocumentListView } from './DocumentListView'
import { DashedUploadBox } from './DocumentPickButton'
import { ImageAttachmentCard } from './ImageAttachmentCard'
import { OfficeDocumentButton } from './OfficeDocumentButton'
import { PaperGrid } from './PaperGrid'
import { PictureStrip } from './PictureStrip'
import { SmallPictures } from './SmallPictures'

const scene = (words: string) => `${SOURCE_URL}/pictures/scene/240/240/${words}.svg`

const pictures = (count: number) =>
  ['Deck', 'Engine', 'Bridge', 'Hold'].slice(0, count).map((name, index) => ({
    uri: scene(name),
    name: `${name}.png`,
    type: 'image/png',
    isUploading: index === 1,
    remoteUri: index ? undefined : scene(name),
  }))

function useDocuments(documents: DocumentsStore['documents']) {
  return useState(() => Object.assign(new DocumentsStore(), { documents }))[0]
}

export const samples: Record<string, () => ReactElement> = {
  'DocumentListView, DashedUploadBox': function Sample() {
    const store = useDocuments([
      {
        uri: 'a',
        name: 'Bunker delivery note of the Northern Light, signed by the chief engineer.pdf',
        type: 'application/pdf',
        remoteUri: 'a',
      },
      { uri: 'b', name: 'Invoice.xlsx', type: 'xlsx', isUploading: true },
    ])
    return (
      <>
        <Section title="Files" padded>
          <DocumentListView store={{ documents: [{ fileName: 'Recap.docx', filePath: 'c' }] }} preview />
        </Section>
        <Section title="Delivery note" padded>
          <DocumentListView store={store} isReload delete />
          <DashedUploadBox store={store} title="Upload the delivery note" buttonHint="Max. 10 MB per file" />
        </Section>
      </>
    )
  },
  OfficeDocumentButton: function Sample() {
    const store = useDocuments([])
    return (
      <OfficeDocumentButton store={store} title="Ship plans" nextText="General arrangement, capacity plan" />
    )
  },
  PaperGrid: () => (
    <Section title="Licences" padded>
      <PaperGrid papers={['Ship chandler', 'Bonded warehouse'].map((name) => ({ name, url: scene(name) }))} />
    </Section>
  ),
  ImageAttachmentCard: function Sample() {
    const [none, some, full] = [useDocuments([]), useDocuments(pictures(3)), useDocuments(pictures(4))]
    return (
      <>
        <ImageAttachmentCard documentObservable={none} headerTitleText="Pictures" />
        <ImageAttachmentCard documentObservable={some} headerTitleText="Pictures" />
        <ImageAttachmentCard documentObservable={full} headerTitleText="Pictures" />
      </>
    )
  },
  PictureStrip: () => <PictureStrip pictures={['Deck', 'Engine'].map(scene)} />,
  SmallPictures: () => <SmallPictures pictures={['Deck', 'Engine', 'Bridge'].map(scene)} />,
  CollapsibleImageSection: function Sample() {
    const [deck, engine] = [useDocuments(pictures(4)), useDocuments([])]
    const [data] = useState(() =>
      observable<CollapsibleImages>(
        [
          { display: 'Deck', description: 'Hatches, cranes and winches', documentObservable: deck },
          { display: 'Engine room', isRequired: true, isCollapsed: true, documentObservable: engine },
        ],
        { deep: true },
      ),
    )
    return (
      <>
        {data.map((section, index) => (
          <CollapsibleImageSection
            key={section.display}
            sectionData={section}
            data={data}
            sectionIndex={index}
          />
        ))}
      </>
    )
  },
}
