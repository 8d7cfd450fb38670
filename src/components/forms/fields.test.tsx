import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import { MIME_TYPES } from '@/common/files/kinds'
import { alerts } from '@/core/feedback/alerts'
import { OverlayHost } from '../overlay/overlays'
import { type FieldConfig, onto, type TextField } from './FieldConfig'
import { FormStore } from './FormStore'
import { checkFields, collectFields, createFields, FormFields, loadField, loadFields } from './FormWidgets'

jest.mock('expo-document-picker')

const navigate = jest.fn()
const must = true

const phone: FieldConfig = {
  component: 'ContactNumView',
  destKey: 'No',
  label: 'Phone',
  copyKmap: onto('countryCode2D', 'countryCode', 'No'),
}

async function draw(fields: FieldConfig[], role?: string) {
  const store = new FormStore()
  const form = { store, fields, role, navi: { navigate } as never }
  await render(
    <OverlayHost>
      <FormFields {...form} />
    </OverlayHost>,
  )
  return store
}

async function alerted() {
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  const [alert] = alerts.open
  const [button] = alert?.buttons ?? []
  if (alert && button) await act(async () => alerts.press(alert, button))
  return alert?.message
}

const text = (destKey: string, more: Partial<TextField> = {}): TextField => ({
  component: 'TextInputItem',
  label: destKey,
  destKey,
  ...more,
})

test('a keystroke in a form of sixty fields draws that field only', async () => {
  const drawn = new Set<string>()
  const fields = Array.from({ length: 60 }, (_, index): FieldConfig => {
    const name = `field ${index}`
    return {
      component: 'TextInputItem',
      destKey: name,
      get label() {
        drawn.add(name)
        return name
      },
    }
  })
  await draw(fields)
  expect(drawn.size).toBe(60)
  drawn.clear()
  await fireEvent.changeText(screen.getByLabelText('field 7'), 'Bright Tern')
  expect([...drawn]).toEqual(['field 7'])
})

test('a form that was emptied shows its defaults again', async () => {
  const store = await draw([text('a', { defValue: 'first' }), text('b')])
  for (const label of ['a', 'b']) await fireEvent.changeText(screen.getByLabelText(label), 'typed')
  await act(async () => store.clear())
  expect(screen.getByDisplayValue('first')).toBeTruthy()
  expect(screen.queryByDisplayValue('typed')).toBeNull()
})

test('a decimal number, a phone number and one PDF are filled in, sent and loaded again', async () => {
  const fields: FieldConfig[] = [
    { component: 'TextInputItem', label: 'Weight', destKey: 'weight', valueCheck: 'float', must },
    { ...phone, must },
    {
      component: 'Documents',
      label: 'List',
      btnTitle: 'Add',
      destKey: 'list',
      types: [MIME_TYPES.PDF],
      must,
    },
  ]
  const store = await draw(fields)
  await fireEvent.changeText(screen.getByLabelText('Weight'), '1234,5')
  await fireEvent.changeText(screen.getByLabelText('Phone'), '91234567')
  const file = new File(Paths.cache, 'list.pdf')
  file.write('%PDF')
  const assets = [{ uri: file.uri, name: 'list.pdf', size: 4, mimeType: MIME_TYPES.PDF, lastModified: 0 }]
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets })
  await fireEvent.press(screen.getByText('Add'))
  expect(await screen.findByText(/Uploaded/)).toBeTruthy()

  await act(async () => void checkFields(store, fields))
  const sent = collectFields(store, fields)
  expect([sent, alerts.open]).toMatchObject([
    {
      weight: 1234.5,
      countryCode2D: 'SG',
      countryCode: '+65',
      No: '91234567',
      list: [{ fileName: 'list.pdf', type: MIME_TYPES.PDF, url: expect.stringContaining('list') }],
    },
    [],
  ])
  const again = await draw(fields)
  await act(async () => loadFields(again, fields, sent))
  expect(collectFields(again, fields)).toEqual(sent)
})

describe('a vessel', () => {
  test('fills the fields of a form that describes it', () => {
    const store = new FormStore()
    const fields: FieldConfig[] = [
      { component: 'SelectorItem', destKey: 'vessel', srcKey: 'name', isVesselCtrl: true },
      text('size', { autoFetch: true, fetchKey: ['loa', 'beam', 'depth'] }),
      text('builder', { autoFetch: true, fetchKey: { yard: 'name' } }),
      text('flag', { autoFetch: true, fetchKey: 'flag', defValue: 'Malta' }),
    ]
    createFields(store, fields)
    const defValue = { name: 'Bright Tern', loa: 180, depth: 15, yard: { name: 'Nordhavn' } }
    loadField(store, { ...(fields[0] as FieldConfig), defValue })
    expect(collectFields(store, fields)).toEqual({
      vessel: 'Bright Tern',
      size: '180/15',
      builder: 'Nordhavn',
      flag: 'Malta',
    })
  })

  test('takes nothing along from the one before', async () => {
    const fields: FieldConfig[] = [
      {
        component: 'SelectorItem',
        label: 'Vessel',
        destKey: 'vessel',
        srcKey: 'name',
        naviName: 'VesselPortSearch',
        isVesselCtrl: true,
        inputable: true,
        keysMap: onto('imo'),
        copyKmap: onto('vessel', 'imo'),
      },
      text('speed', { autoFetch: true, fetchKey: 'speed' }),
    ]
    const store = await draw(fields)
    await fireEvent.changeText(screen.getByLabelText('speed'), '13')
    await fireEvent.press(screen.getByText('Vessel'))
    const { naviCbfun: choose, onTyped: enter, onLeftPress: leave } = navigate.mock.lastCall?.[1] ?? {}
    await act(async () => choose({ name: 'Calm Meridian', imo: '9251234' }))
    await act(async () => leave('silver'))
    expect(collectFields(store, fields)).toEqual({ vessel: 'Calm Meridian', imo: '9251234', speed: '13' })
    await act(async () => choose({ name: 'Bright Tern' }))
    expect(collectFields(store, fields)).toEqual({ vessel: 'Bright Tern', imo: null, speed: '' })
    await act(async () => enter('Newbuilding 7'))
    expect(collectFields(store, fields)).toEqual({ vessel: 'Newbuilding 7', imo: null, speed: '' })
    store.set('vessel', '')
    await act(async () => leave('Silver'))
    expect(collectFields(store, fields)).toMatchObject({ vessel: 'Silver' })
  })
})

test('when a record comes again, what was typed stays, and so does all that came with a vessel chosen here', () => {
  const store = new FormStore()
  const vessel: FieldConfig = {
    component: 'SelectorItem',
    destKey: 'vessel',
    srcKey: 'name',
    isVesselCtrl: true,
  }
  const fields = [vessel, text('flag', { autoFetch: true, fetchKey: 'flag' }), text('port'), text('notes')]
  const record = { vessel: 'Bright Tern', flag: 'Malta', port: 'Busan', notes: 'By barge' }
  loadFields(store, fields, record)
  store.set('notes', 'By truck')
  const elsewhere = { vessel: 'Calm Meridian', flag: 'Panama', port: undefined, notes: 'By boat' }
  loadFields(store, fields, { ...record, ...elsewhere })
  expect(collectFields(store, fields)).toEqual({ ...elsewhere, port: '', notes: 'By truck' })

  loadField(store, { ...vessel, defValue: { name: 'Silver Plover' } })
  loadFields(store, fields, record)
  const chosen = { vessel: 'Silver Plover', flag: 'Panama' }
  expect(collectFields(store, fields)).toEqual({ ...chosen, port: 'Busan', notes: 'By truck' })
})

test('when a record comes again, an amount that was typed keeps its unit', () => {
  const store = new FormStore()
  const fields = [text('quantity', { extra: text('unit') })]
  loadFields(store, fields, { quantity: '50000', unit: 'MT' })
  store.set('quantity', '48000')
  loadFields(store, fields, { quantity: '1700000', unit: 'FT' })
  expect(collectFields(store, fields)).toEqual({ quantity: '48000', unit: 'MT' })
})

test('a saved date opens as it is, and is judged when it is chosen anew or sent', async () => {
  const dates: FieldConfig[] = [
    { component: 'DatePickerItem', destKey: 'eta', earlyThan: 'etd', withTime: true },
    { component: 'DatePickerItem', destKey: 'etd', label: 'ETD', laterThan: 'eta', withTime: true },
    {
      component: 'DatePickerItem',
      destKey: 'ovDate',
      label: 'createrfq_common_validity_datetime',
      withTime: true,
      must,
    },
  ]
  const store = await draw(dates)
  const aMinuteAgo = new Date(Date.now() - 60_000).toISOString()
  const saved = { eta: '10 May 2036', etd: '09 May 2036', ovDate: aMinuteAgo }
  await act(async () => loadFields(store, dates, saved))
  expect(screen.getByText(saved.eta)).toBeTruthy()
  expect(alerts.open).toEqual([])
  await act(async () => void checkFields(store, dates))
  expect(await alerted()).toContain('in the future')
  await fireEvent.press(screen.getByText('ETD'))
  await fireEvent.press(screen.getByText('OK'))
  expect(await alerted()).toBe('The end date cannot be before the start date')
  expect(store.get('etd')).toBe('')
})

const upload = { component: 'AttachmentsList', destKey: 'files', label: 'Files' } as const

test.each<[string, FieldConfig, Record<string, unknown>, string | null]>([
  ['an empty field', text('Berth', { must }), {}, 'Berth cannot be empty'],
  ['a blank one', text('Berth', { must }), { Berth: '  ' }, 'Berth cannot be empty'],
  ['a hidden one', text('Berth', { must, visibleKey: 'shown' }), { shown: false }, null],
  ['a disabled one', text('Berth', { must, disable: true }), {}, null],
  ['no number', text('DWT', { must, valueCheck: 'float' }), { DWT: '0' }, 'a valid value for DWT'],
  [
    'a number of nothing',
    text('DWT', { must, valueCheck: 'float' }),
    { DWT: '0.00' },
    'a valid value for DWT',
  ],
  ['a wrong range', text('dwtFrom', { lessThan: 'to' }), { dwtFrom: '60,000', to: '50,000' }, 'maximum DWT'],
  ['an open range', text('dwtFrom', { lessThan: 'to' }), { dwtFrom: '60,000', to: '' }, null],
  ['no e-mail address', text('E-mail', { must, isemail: true }), { 'E-mail': 'jane@' }, 'valid email'],
  ['a wrong optional one', text('E-mail', { isemail: true }), { 'E-mail': 'jane@' }, 'valid email'],
  ['a short phone number', phone, { No_typed: '12' }, 'a valid value for Phone'],
  ['an optional phone number', phone, {}, null],
  ['a "no"', { component: 'CheckGroup', destKey: 'visa', must }, { visa: false }, null],
  ['a label with "validity"', text('Reason of validity', { must }), { 'Reason of validity': 'x' }, null],
  ['a running upload', upload, { files: [{ fileName: 'a.jpg', progress: 0.3 }] }, 'Please wait'],
  ['a failed upload', upload, { files: [{ fileName: 'a.jpg', progress: 1, url: null }] }, '(Files) failed'],
  [
    'no lines',
    { component: 'ComplexList', label: 'Fuels', destKey: 'fuels', must },
    {},
    'Fuels cannot be empty',
  ],
])('%s is judged', async (_, field, values, message) => {
  const store = new FormStore()
  for (const [key, value] of Object.entries(values)) store.set(key, value)
  createFields(store, [field])
  expect(checkFields(store, [field])).toBe(message === null)
  if (message) expect(await alerted()).toContain(message)
})

test('a phone number that came without its country is of none until the user names it', async () => {
  const store = await draw([phone])
  expect(screen.getByText('+65')).toBeTruthy()
  await act(async () => loadFields(store, [phone], { No: '91234567' }))
  expect(screen.getByDisplayValue('91234567')).toBeTruthy()
  expect(screen.queryByText('+65')).toBeNull()
})

test('saved values are loaded, however often', () => {
  const store = new FormStore()
  const pair = (destKey: string, relateKey: string): FieldConfig => ({
    component: 'CheckItem',
    destKey,
    relateKey,
    checked: destKey === 'Loading',
    copyKmap: [{ src: destKey, des: 'operation', keepKey: true }],
  })
  const crew: FieldConfig = {
    component: 'ComplexList',
    label: 'rfq_crewing_rankonneed_crewrankonneed',
    destKey: 'ranks',
    extraKey: 'numOfCrew',
    childKmap: [
      { src: 'grade', des: 'rank' },
      { src: 'min', des: 'vacancy' },
    ],
  }
  const fields: [FieldConfig, unknown][] = [
    [pair('Loading', 'Discharging'), { operation: 'Discharging' }],
    [pair('Discharging', 'Loading'), { operation: 'Discharging' }],
    [{ component: 'CheckItem', destKey: 'matter', checked: false }, true],
    [{ component: 'AgreementItem', destKey: 'agree' }, true],
    [{ component: 'CheckGroup', destKey: 'visa', dataArr: [true, false] }, 'true'],
    [{ component: 'TimePickerItem', destKey: 'built', dateMode: 'year', dateKey: 'date' }, '2015-06-01'],
    [text('count', { valueCheck: 'integer' }), { any: 12345 }],
    [
      { component: 'PickerItem', destKey: 'age', data: [{ value: '1', label: '< 5' }], defValue: 0 },
      'unknown',
    ],
    [
      crew,
      [
        { rank: 'Master', vacancy: 1 },
        { rank: 'Oiler', vacancy: 2 },
      ],
    ],
  ]
  for (const _ of [1, 2])
    for (const [field, defValue] of fields) {
      createFields(store, [field])
      loadField(store, { ...field, defValue })
    }
  expect(
    collectFields(
      store,
      fields.map(([field]) => field),
    ),
  ).toEqual({
    operation: 'Discharging',
    matter: true,
    agree: true,
    visa: true,
    built: 2015,
    count: 12345,
    age: '1',
    ranks: [
      { rank: 'Master', vacancy: 1 },
      { rank: 'Oiler', vacancy: 2 },
    ],
    numOfCrew: 3,
  })
  expect(store.get('date')).toBe('2015-01-01T00:00:00')
})

test('preferred suppliers are counted, and kept with the form', async () => {
  const field: FieldConfig = {
    component: 'SupplierePicker',
    destKey: 'isPreferred',
    keysMap: ['suppliers', 'isOpen'].map((des) => ({ src: des, des })),
    openTitles: ['All suppliers', 'Preferred suppliers'],
  }
  const store = await draw([field], 'BU')
  await fireEvent.press(screen.getByText('Preferred suppliers (0)'))
  const [supplier] = await screen.findAllByRole('checkbox')
  if (supplier) await fireEvent.press(supplier)
  expect(screen.getByText('Preferred suppliers (1)')).toBeTruthy()
  expect([store.get('isPreferred'), store.get('isOpen'), store.get('suppliers')]).toMatchObject([
    true,
    false,
    [{ name: supplier?.props.accessibilityLabel }],
  ])
  await screen.unmount()
  await draw([field], 'BU')
  expect(screen.getByText('Preferred suppliers (0)')).toBeTruthy()
  expect(screen.getByRole('radio', { name: 'All suppliers', checked: true })).toBeTruthy()
})
