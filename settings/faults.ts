import { withPlaces } from '../src/core/settings/places'
import type { Deployment } from './Deployment'
import { deployment as local } from './local'

type Tree = Readonly<Record<string, unknown>>

/** What each stage must have, and how its addresses end. */
const sample = {
  ...local,
  paths: {},
  updates: { server: 'https://localhost', asksOnAndroid: true, certificate: 'assets/example.pem' },
}

const SAMPLE_PATHS: Readonly<Record<string, string | undefined>> = local.paths

const MAY_BE_NULL = [
  'payee',
  'updates',
  'store.googleServicesFile',
  'keys.IM_AppKey',
  'keys.IMAGE_AUTHORIZATION',
]

/** What a stage may have as the sample has it. All else there is made up, also where it does not look it. */
const MAY_BE_SAMPLE =
  /^(ENV|AliOSS\.(UPLOAD_FOLDER_\w+|files\..+)|channels\.\w+|store\.name|payee\.(country|currency)|endorsement\..+)$/

/** Tables of fees, of which single entries may be as in the sample, but not all. */
const MADE_UP_WHOLE = ['endorsement.ranks']

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null

function faultsOfText(name: string, text: string, model: string, isProduction: boolean) {
  const isLeft =
    /\bexample\b|localhost|127\.0\.0\.1/.test(text) || (text === model && !MAY_BE_SAMPLE.test(name))
  if (isLeft) return [`${name} is left from the sample: ${text}`]
  if (!/^[a-z]+:\/\//.test(model)) return []
  if (!/^[a-z]+:\/\/[^/]/.test(text)) return [`${name} is no address: ${text}`]
  const end = /[/=]$/.exec(model)?.[0] ?? ''
  return [
    // What follows may also be the value of a parameter.
    ...(text.endsWith(end) || text.endsWith('=') ? [] : [`${name} must end in "${end}": ${text}`]),
    ...(isProduction && text.startsWith('http:') ? [`${name} must begin with "https:": ${text}`] : []),
  ]
}

/** With another one, new releases of the Chinese edition lead to a store that does not have it. */
const CHINESE_CHANNEL = 'HRB-ANDROID-CHINA'

interface Known {
  path: string | null
  places: readonly string[]
  isOptional?: boolean
}

function faultsOfPath(name: string, path: string | null, operation?: Known) {
  if (!operation) return [`paths.${name}: there is no such operation`]
  if (path === null)
    return operation.isOptional ? [] : [`paths.${name} is null, and the application cannot do without it`]
  if (path === '') return [`paths.${name} is empty`]
  if (path === SAMPLE_PATHS[name]) return [`paths.${name} is left from the sample: ${path}`]
  const whole = withPlaces(path, operation.path ?? '')
  const named = Array.from(whole.matchAll(/\{(\w+)/g), ([, place = '']) => place)
  const missing = operation.places.filter(
    (place) => operation.path?.includes(`{${place}}`) && !named.includes(place),
  )
  const unknown = named.filter((place) => !operation.places.includes(place))
  return [
    ...missing.map((place) => `paths.${name} lacks the place {${place}}: ${path}`),
    ...unknown.map((place) => `paths.${name} has a place {${place}} that the operation lacks: ${path}`),
  ]
}

/** What keeps a stage from working, each with its name. `operations` are those of the application, with their built-in paths. */
export function faultsOf(
  stage: string,
  deployment: Deployment,
  operations: Readonly<Record<string, Known | undefined>>,
) {
  const isProduction = stage.startsWith('pro')
  function look(name: string, value: unknown, model: unknown): string[] {
    if (value === null && MAY_BE_NULL.includes(name)) return []
    if (value === undefined || value === null || value === '') return [`${name} is missing`]
    if (isTree(model)) {
      if (MADE_UP_WHOLE.includes(name) && JSON.stringify(value) === JSON.stringify(model))
        return [`${name} is left from the sample`]
      const tree = isTree(value) ? value : {}
      return Object.keys(model).flatMap((key) => look(name ? `${name}.${key}` : key, tree[key], model[key]))
    }
    return typeof value === 'string' ? faultsOfText(name, value, String(model), isProduction) : []
  }
  return [
    ...(deployment.ENV === stage ? [] : [`ENV must be "${stage}", as the file is named`]),
    ...(stage.endsWith('ch') && deployment.channels?.android !== CHINESE_CHANNEL
      ? [`channels.android must be "${CHINESE_CHANNEL}" in the Chinese edition`]
      : []),
    ...look('', deployment, sample),
    ...Object.entries(deployment.paths ?? {}).flatMap(([name, path]) =>
      faultsOfPath(name, path, operations[name]),
    ),
  ]
}
