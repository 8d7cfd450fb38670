import { kindOf } from './kinds'

test.each([
  ['an inspection, whatever its id', { type: 3, serviceCode: '3-I', serviceId: '5511' }, 'technical'],
  [
    'a service of the catalogue with a small id',
    { type: 4, serviceCode: '5-PB', serviceId: '7' },
    'catalogue',
  ],
  ['one of the first generation, by its id', { type: 1, serviceCode: '', serviceId: 8 }, 'technical'],
  ['a flight without a code', { type: 3, serviceId: 4 }, 'helicopter'],
  ['what no list has', { type: 3, serviceCode: '3-CS', serviceId: '6' }, 'custom'],
])('%s', (_, service, kind) => expect(kindOf(service)).toBe(kind))
