import { onto, type SelectorField } from '@/components/forms/FieldConfig'

const port = (
  label: string,
  holder: string,
  destKey: string,
  more: Partial<SelectorField>,
): SelectorField => ({
  component: 'SelectorItem',
  label,
  holder,
  destKey,
  naviName: 'VesselPortSearch',
  searches: 'port',
  srcKey: 'portName',
  ...more,
})

/** Where it is delivered. `sent`: what the request carries of `portId`, `optPort` (both the id) and `optPortName`. */
export const deliveryPort = (label: string, holder: string, ...sent: string[]) =>
  port(label, holder, 'optPortName', {
    naviHint: 'cartdetails_deliveryport_hint',
    keysMap: [
      { src: 'id', des: 'portId' },
      { src: 'id', des: 'optPort' },
      { src: 'name', des: 'optPortName' },
    ],
    copyKmap: onto(...sent),
    must: true,
  })

export const lastPort = port('paseller_quoting_portcall_last', 'placeholder_searchbyname', 'lastPortName', {
  naviHint: 'paseller_quoting_portcall_last_hint',
  keysMap: [
    { src: 'id', des: 'lastPort' },
    { src: 'id', des: 'lastPortId' },
    { src: 'name', des: 'lastPortName' },
  ],
  copyKmap: onto('lastPort', 'lastPortId', 'lastPortName'),
})

/** A port that is sent by its name alone, which lies under `nameKey`. */
export const likelyPort = (
  label: string,
  holder: string,
  naviHint: string,
  destKey: string,
  nameKey: string,
) =>
  port(label, holder, destKey, {
    naviHint,
    keysMap: [{ src: 'name', des: nameKey }],
    copyKmap: [{ src: nameKey, des: destKey }],
    must: true,
  })
