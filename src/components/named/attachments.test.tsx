import { act, fireEvent, render, screen } from '@testing-library/react-native'
import * as ImagePicker from 'expo-image-picker'
import { observable } from 'mobx'
import { ImageUploadUtils } from '@/common/files/ImageUploadUtils'
import { OverlayHost } from '../overlay/overlays'
import { type Attachment, AttachmentUploader } from './AttachmentUploader'
import { AttachmentUploadList } from './AttachmentUploadList'
import { type GridPicture, ImagePickerGrid } from './ImagePickerGrid'

jest.mock('expo-image-picker')

type Upload = Required<NonNullable<Parameters<typeof ImageUploadUtils.asyncUpload>[0]>>
const uploads: Upload[] = []
jest
  .spyOn(ImageUploadUtils, 'asyncUpload')
  .mockImplementation((upload) => void uploads.push(upload as Upload))

const sent = jest.fn<void, [Attachment[]]>()
const press = (text: string) => fireEvent.press(screen.getByText(text))

async function pick(...names: string[]) {
  const assets = names.map((fileName) => ({ uri: `file:///${fileName}`, fileName, mimeType: 'image/jpeg' }))
  jest.mocked(ImagePicker.launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never)
  await press('Choose from Library')
}

const end = (batch: number, index: number, url: string | null) =>
  act(async () => uploads[batch]?.onCallback({ index, url, isFinal: false }))

beforeEach(() => {
  uploads.length = 0
  sent.mockClear()
})

test('files picked during an upload disturb nothing, and the list is handed over once, complete', async () => {
  const uploader = new AttachmentUploader(sent)
  await render(
    <OverlayHost>
      <AttachmentUploadList btnTitle="Add" uploader={uploader} />
    </OverlayHost>,
  )
  await press('Add')
  await pick('a.jpg', 'b.jpg')
  await press('Add')
  await pick('c.jpg', 'd.jpg')
  await end(1, 0, 'stored/c')
  await end(0, 0, null)
  expect(screen.getByText('Upload failed')).toBeTruthy()
  await fireEvent.press(screen.getByLabelText('Cancel d.jpg'))
  expect(uploader.list.map(({ fileName, url }) => [fileName, url])).toEqual([
    ['a.jpg', null],
    ['b.jpg', undefined],
    ['c.jpg', 'stored/c'],
    ['d.jpg', undefined],
  ])
  expect(sent).not.toHaveBeenCalled()
  await end(0, 1, 'stored/b')
  await end(1, 1, 'stored/d')
  expect(sent).toHaveBeenCalledTimes(1)
  expect(sent.mock.lastCall?.[0].map(({ url }) => url)).toEqual([null, 'stored/b', 'stored/c', undefined])
  expect(screen.getByText('Cancelled')).toBeTruthy()

  await press('a.jpg')
  await end(2, 0, 'stored/a')
  expect(sent.mock.lastCall?.[0][0]?.url).toBe('stored/a')
})

test('a single file is replaced by the next one', async () => {
  const onChange = jest.fn()
  const before = [{ fileName: 'old.pdf', type: 'pdf', url: 'stored/old' }]
  await render(
    <OverlayHost>
      <AttachmentUploadList btnTitle="Add" singleUpload defValue={before} onChange={onChange} />
    </OverlayHost>,
  )
  await press('Add')
  await pick('new.jpg')
  expect(screen.queryByText('old.pdf')).toBeNull()
  await end(0, 0, 'stored/new')
  await fireEvent.press(screen.getByLabelText('Delete new.jpg'))
  expect(onChange).toHaveBeenCalledWith(0, 1)
})

test('the cell that adds pictures goes when the grid is full, and comes back', async () => {
  const pictures = observable.array<GridPicture>([{ uri: null }])
  await render(
    <OverlayHost>
      <ImagePickerGrid destArray={pictures} maxNumber={2} />
    </OverlayHost>,
  )
  await fireEvent.press(screen.getByLabelText('Add'))
  await pick('a.jpg', 'b.jpg')
  const paths = () => pictures.map(({ path }) => path)
  expect(paths()).toEqual(['file:///a.jpg', 'file:///b.jpg'])
  await fireEvent.press(screen.getAllByLabelText('Delete')[0] as never)
  expect(paths()).toEqual([undefined, 'file:///b.jpg'])
  expect(screen.getByLabelText('Add')).toBeTruthy()
})
