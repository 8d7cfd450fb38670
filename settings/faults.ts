import type { Deployment } from './Deployment'
import { deployment as local } from './local'

type Tree = Readonly<Record<string, unknown>>

/** What each stage must have, and how its addresses end. */
const sample = { ...local, updates: { server: 'https://localhost', asksOnAndroid: true } }

const MAY_BE_NULL = ['payee', 'updates', 'store.googleServicesFile']

/** Numbers that are made up in the sample, though they do not look it. */
const MADE_UP = /^contacts\.|^payee\.accountNumber$/

const isTree = (value: unknown): value is Tree => typeof value === 'object' && value !== null

function faultsOfText(name: string, text: string, model: string, isProduction: boolean) {
  const isLeft = /\bexample\b|localhost|127\.0\.0\.1/.test(text) || (MADE_UP.test(name) && text === model)
  if (isLeft) return [`${name} is left from the sample: ${text}`]
  if (!/^https?:/.test(model)) return []
  if (!/^[a-z]+:\/\/[^/]/.test(text)) return [`${name} is no address: ${text}`]
  const end = /[/=]$/.exec(model)?.[0] ?? ''
  return [
    ...(text.endsWith(end) ? [] : [`${name} must end in "${end}": ${text}`]),
    ...(isProduction && text.startsWith('http:') ? [`${name} must begin with "https:": ${text}`] : []),
  ]
}

const placesIn = (path: string) => path.match(/\{\w+\}/g) ?? []

function faultsOfPath(name: string, path: string | null, operation?: { path: string }) {
  if (!operation) return [`paths.${name}: there is no such operation`]
  if (path === '') return [`paths.${name} is empty: write null if these servers lack it`]
  const missing = path === null ? [] : placesIn(operation.path).filter((place) => !path.includes(place))
  return missing.map((place) => `paths.${name} lacks the place ${place}: ${path}`)
}

/** What keeps a stage from working, each with its name. `operations` are those of the application, with their built-in paths. */
export function faultsOf(
  stage: string,
  deployment: Deployment,
  operations: Readonly<Record<string, { path: string } | undefined>>,
) {
  const isProduction = stage.startsWith('pro')
  function look(name: string, value: unknown, model: unknown): string[] {
    if (value === null && MAY_BE_NULL.includes(name)) return []
    if (value === undefined || value === null || value === '') return [`${name} is missing`]
    if (isTree(model)) {
      const tree = isTree(value) ? value : {}
      return Object.keys(model).flatMap((key) => look(name ? `${name}.${key}` : key, tree[key], model[key]))
    }
    return typeof value === 'string' ? faultsOfText(name, value, String(model), isProduction) : []
  }
  return [
    ...(deployment.ENV === stage ? [] : [`ENV must be "${stage}", as the file is named`]),
    ...look('', deployment, sample),
    ...Object.entries(deployment.paths ?? {}).flatMap(([name, path]) =>
      faultsOfPath(name, path, operations[name]),
    ),
  ]
}
