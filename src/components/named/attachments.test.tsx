/*
 * Exercises attachments from the picker to the screen: a single upload, the viewer for stored
 * pictures, and the grid with its adding cell. The image library is mocked, and the helpers press
 * the same texts a user would. The pick helper needs the source chooser to be open already, so
 * each test that uses it presses "Add" first.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import * as ImagePicker from 'expo-image-picker'
import { observable } from 'mobx'
import { asDocument } from '@/common/files/attachments'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { imageViewer } from '@/core/feedback/imageViewer'
import { media } from '@/platform/media'
import { DocumentUploadSection } from '../media/DocumentUploadSection'
import { OverlayHost } from '../overlay/overlays'
import { AttachmentUploadList } from './AttachmentUploadList'
import { type GridPicture, ImagePickerGrid } from './ImagePickerGrid'

jest.mock('expo-image-picker')

const press = (text: string) => fireEvent.press(screen.getByText(text))

/**
 * Prepares the library's answer before pressing, since the press is what asks for it. Every photo
 * claims 4000 by 3000, which the size check of the first test relies on.
 */
async function pick(...names: string[]) {
  const assets = names.map((fileName) => ({
    uri: `file:///${fileName}`,
    fileName,
    mimeType: 'image/jpeg',
    width: 4000,
    height: 3000,
  }))
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never)
  await press('Choose from Library')
}

test('a single photo goes out small, takes the place of the one before, and its screen learns where it is', async () => {
  // Stands in for the native conversion: it writes a real file and returns the requested size, or
  // zeros when none is given.
  const toJpeg = jest.spyOn(media, 'toJpeg').mockImplementation(async (_uri, _quality, { size } = {}) => {
    const file = new File(Paths.cache, 'small.jpg')
    file.write('a photo')
    return { uri: file.uri, width: 0, height: 0, ...size }
  })
  const [uploadCallback, onChange] = [jest.fn(), jest.fn()]
  const before = [{ fileName: 'old.pdf', type: 'pdf', url: 'stored/old' }]
  const on = { uploadCallback, onChange }
  await render(
    <OverlayHost>
      <AttachmentUploadList btnTitle="Add" singleUpload defValue={before} {...on} />
    </OverlayHost>,
  )
  await press('Add')
  await pick('new.jpg')
  // The upload finishes some time after the press, so the test waits for its callback.
  await waitFor(() => expect(uploadCallback).toHaveBeenCalledTimes(1))
  expect(uploadCallback).toHaveBeenCalledWith([
    expect.objectContaining({ fileName: 'new.jpg', type: 'image/jpeg', url: expect.stringContaining('new') }),
  ])
  // The longer side shrinks to 1080, a factor of 0.27, and 3000 * 0.27 = 810 keeps the
  // proportions.
  expect(toJpeg.mock.lastCall?.[2]).toEqual({ size: { width: 1080, height: 810 } })
  expect(screen.queryByText('old.pdf')).toBeNull()
  await fireEvent.press(screen.getByLabelText('Delete new.jpg'))
  expect(onChange).toHaveBeenCalledWith(0, 1)
})

test('a pressed picture of a form opens among its other pictures', async () => {
  const documents = new DocumentsStore()
  const stored = (name: string) => asDocument({ name, url: `https://sea.example/${name}` })
  documents.follow([
    stored('plan.pdf'),
    stored('deck.jpg'),
    asDocument({ name: 'lost.png' }),
    stored('hold.png'),
  ])
  await render(<DocumentUploadSection documentObservable={documents} uploadBtnText="Add" />)
  await press('hold.png')
  // The PDF is no picture and 'lost.png' has no address, so both drop out. The pressed picture is
  // fourth in the form but has index 1 in the viewer.
  expect(imageViewer.images).toEqual(
    ['deck.jpg', 'hold.png'].map((name) => ({ url: `https://sea.example/${name}` })),
  )
  expect(imageViewer.index).toBe(1)
})

test('the cell that adds pictures goes when the grid is full, and comes back', async () => {
  // The record with a null uri stands for the adding cell.
  const pictures = observable.array<GridPicture>([{ uri: null }])
  await render(
    <OverlayHost>
      <ImagePickerGrid destArray={pictures} maxNumber={2} />
    </OverlayHost>,
  )
  await fireEvent.press(screen.getByLabelText('Add'))
  await pick('a.jpg', 'b.jpg')
  // The grid changes this array in place, so the paths are read anew at each check.
  const paths = () => pictures.map(({ path }) => path)
  expect(paths()).toEqual(['file:///a.jpg', 'file:///b.jpg'])
  await fireEvent.press(screen.getAllByLabelText('Delete')[0] as never)
  // Deleting one of two pictures brings the adding cell back at the front; it has no path, hence
  // the undefined.
  expect(paths()).toEqual([undefined, 'file:///b.jpg'])
  expect(screen.getByLabelText('Add')).toBeTruthy()
})
