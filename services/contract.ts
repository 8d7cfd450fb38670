import { type Context, Hono } from 'hono'
import type { Operation } from '@/core/settings/operations'
import { matcherOf, status } from './reply'

/** Names of fields, "id price? store { id name }": "?" may be missing, "*" is any other, a list reads as one of its rows. */
interface Told {
  sends?: string
  answers?: string
}

/** What the servers are sent and what they answer, by the names of the operations. */
export type Contract<Paths> = { [Name in keyof Paths]?: Told }

/** For the contract of one line of business. */
export function namesOf<Paths>() {
  type Names = (keyof Paths & string)[]
  /** The same of several operations. */
  const each = (told: Told, ...names: Names) =>
    Object.fromEntries(names.map((name) => [name, told])) as Contract<Paths>
  return {
    each,
    /** Operations that a question is about as a whole, and not for one of their fields. */
    about: (...names: Names) => each({}, ...names),
  }
}

type Operations = Record<string, Operation>

/** What one part of the application and the operator's servers are agreed on. */
export interface Agreed {
  paths: Operations
  /** What each operation is for, in words of the trade. Begins with "Later: " while no page calls it. */
  purposes: Record<string, string>
  contract: Contract<Operations>
  /** Operations whose server and method nobody has confirmed. */
  unplaced?: Contract<Operations>
  /** What nobody has confirmed, by the question to the operator. */
  assumed: Record<string, Contract<Operations>>
  /** The same, where nobody gets in without the answer. */
  first?: Record<string, Contract<Operations>>
  /** Additions of ours, which no server has to have, each by what it is and what is lost without it. */
  additions?: Record<string, Contract<Operations>>
}

export interface Fields {
  [name: string]: { isOptional: boolean; fields: Fields } | undefined
}

function read(words: string[], fields: Fields = {}) {
  for (let word = words.shift(); word && word !== '}'; word = words.shift()) {
    const name = word.replace('?', '')
    const field = fields[name] ?? { isOptional: true, fields: {} }
    // Whoever needs it once needs it always.
    field.isOptional &&= word !== name
    fields[name] = field
    if (words[0] === '{' && words.shift()) read(words, field.fields)
  }
  return fields
}

export const fieldsOf = (texts: (string | undefined)[]) => read(texts.join(' ').match(/[{}]|[^\s{}]+/g) ?? [])

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && !!value

/** What is known of a value. Notes which fields are not, and which are missing. */
export function knownOf(fields: Fields, value: unknown, note: (fault: string) => void, path = ''): unknown {
  if (Array.isArray(value)) return value.map((row) => knownOf(fields, row, note, path))
  if (!isRecord(value)) return value
  for (const [name, field] of Object.entries(fields))
    if (name !== '*' && !field?.isOptional && !(name in value)) note(`needs ${path}${name}`)
  const known = Object.entries(value).flatMap(([name, inner]) => {
    const field = fields[name]
    if (field) return [[name, knownOf(field.fields, inner, note, `${path}${name}.`)]]
    if (!fields['*'] && inner !== undefined) note(`does not know ${path}${name}`)
    return fields['*'] ? [[name, inner]] : []
  })
  return Object.fromEntries(known)
}

/** The calls of a test that no server would understand. */
export const refused = new Set<string>()
/** Says the same to whoever reads the answers. Headers take no other letters than `encodeURI` leaves. */
export const REFUSED = 'x-refused'

/** No real server would make sense of what was sent. */
export function misunderstood(c: Context, refusal: string) {
  refused.add(refusal)
  c.header(REFUSED, encodeURI(refusal))
  return status(c, 400, refusal)
}

/** Some operations take a bare text. */
function readJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return text
  }
}

async function sentWith(c: Context) {
  const { client, ...query } = c.req.query()
  const isForm = c.req.header('content-type')?.includes('multipart')
  const sent = isForm ? await c.req.parseBody() : readJson(await c.req.text())
  return isRecord(sent) && !Array.isArray(sent) ? { ...query, ...sent } : sent || query
}

/** All that is said of each operation, agreed or not. */
export function operationsIn({ paths, contract, unplaced, assumed, first, additions }: Agreed) {
  const contracts = [contract, unplaced, ...Object.values({ ...first, ...assumed, ...additions })]
  const operations = Object.entries(paths).map(([name, operation]) => {
    const told = contracts.flatMap((one) => one?.[name] ?? [])
    return {
      name,
      operation,
      isCalled: matcherOf(operation),
      isKnown: told.length > 0,
      sends: fieldsOf(told.map(({ sends }) => sends)),
      answers: fieldsOf(told.map(({ answers }) => answers)),
    }
  })
  // A path without places is meant where it stands, and not as a value of another one.
  return operations.sort((one, other) => one.operation.places.length - other.operation.places.length)
}

/** Holds both sides to the contract: nothing else is taken from the application, and nothing else answered. */
export function heldTo(told: Agreed) {
  const operations = operationsIn(told)
  return new Hono().use(async (c, next) => {
    const called = operations.find(({ isCalled }) => isCalled(c.req.method, c.req.path))
    if (!called) return next()
    const { name, isKnown, sends, answers } = called
    const faults = new Set(isKnown ? [] : ['is in no contract'])
    if (isKnown) knownOf(sends, await sentWith(c), (fault) => faults.add(fault))
    if (faults.size) return misunderstood(c, `${name} ${[...faults].join(', ')}`)
    const json = c.json.bind(c) as (...reply: unknown[]) => Response
    const tell = (data: unknown) => knownOf(answers, data, () => {})
    const write = (reply: unknown) =>
      isRecord(reply) && 'errorCode' in reply ? { ...reply, data: tell(reply.data) } : tell(reply)
    Object.assign(c, { json: (reply: unknown, ...rest: unknown[]) => json(write(reply), ...rest) })
    return next()
  })
}
