// Opens every screen and component of the Android bundle without a phone. The scripts are the real ones; the native
// side is a stand-in that keeps what is drawn. Prints what fails on the way.
// `npm run phone` builds the bundle first; with names of screens or components it opens these in the one that is there.
import { execSync } from 'node:child_process'
import { readdirSync, readFileSync } from 'node:fs'
import vm from 'node:vm'
import { parameters } from '../../e2e/parameters'
import { services } from '../../services/app'
import { poorer } from '../../services/poorer'
import { BASE_URL, HRBMockURL } from '../../src/core/settings/deployment'

const FOLDER = 'dist/phone/_expo/static/js/android/'
const SERVICES = 'http://localhost:4000'
const wanted = process.argv.slice(2)

if (wanted.length === 0)
  execSync('npx expo export --platform android --no-bytecode --no-minify --output-dir dist/phone', {
    stdio: 'inherit',
    env: { ...process.env, EXPO_PUBLIC_E2E: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', CI: '1' },
  })

const ask = async (path, options) =>
  poorer(await services.fetch(new Request(new URL(path, SERVICES), options)))

const login = await ask(`${BASE_URL}usercenter/u/v2/login`, {
  method: 'POST',
  headers: { 'Content-Type': 'application/json' },
  body: JSON.stringify({ identifier: 'both@harborly.example', password: 'harbour-88' }),
})
const token = login.headers.get('authorization')
const user = await ask(`${HRBMockURL}account/user`, { headers: { Authorization: token } })
// Ids have more digits than a number holds.
const record = JSON.parse((await user.text()).replace(/([:[,]\s*)(\d{16,})/g, '$1"$2"')).data
const identity = JSON.parse(Buffer.from(token.split('.')[1], 'base64url').toString())
const stored = {
  HomeScreenAlertsStatus: { KEY_SET_PRIVACY_POLICY: true, language: true },
  language: 'en',
  SessionStorage: { 'Sso.token': token, 'Sso.identity': identity },
  UserInfo: { ...record, isLogin: true },
}
const kept = new Map(Object.entries(stored).map(([key, value]) => [key, JSON.stringify(value)]))

// ── Time: timers run as soon as nothing else is to do, in their order; only the network is waited for.
let now = 0
let lastId = 0
let timers = []
let calls = 0
const add = (run, wait = 0, every = 0) => {
  timers.push({ id: ++lastId, at: now + Math.max(0, wait || 0), run, every })
  return lastId
}
const drop = (id) => {
  timers = timers.filter((timer) => timer.id !== id)
}
const breathe = () => new Promise((resolve) => setImmediate(resolve))
async function pass(span) {
  const end = now + span
  for (let steps = 0, idle = 0; steps < 20_000 && idle < 4; ) {
    await breathe()
    timers.sort((one, other) => one.at - other.at || one.id - other.id)
    const [next] = timers
    if (next && next.at <= end) {
      steps++
      idle = 0
      drop(next.id)
      now = Math.max(now, next.at)
      if (next.every) timers.push({ ...next, at: now + next.every })
      try {
        next.run()
      } catch (error) {
        note(error)
      }
    } else if (calls > 0) await new Promise((resolve) => setTimeout(resolve, 5))
    else idle++
  }
  now = end
}

const faults = new Set()
const note = (error) =>
  faults.add(
    `${error?.message ?? error}${String(error?.stack ?? '')
      .split('\n')
      .slice(1, 4)
      .join('')
      .replace(/\s+/g, ' ')}`,
  )

process.on('unhandledRejection', note)

// ── The native side
const constants = {
  PlatformConstants: {
    reactNativeVersion: { major: 0, minor: 86, patch: 3 },
    Version: 34,
    Release: '14',
    uiMode: 'normal',
  },
  DeviceInfo: {
    Dimensions: {
      windowPhysicalPixels: { width: 1080, height: 2200, scale: 2.75, fontScale: 1, densityDpi: 440 },
      screenPhysicalPixels: { width: 1080, height: 2400, scale: 2.75, fontScale: 1, densityDpi: 440 },
    },
    isEdgeToEdge: true,
  },
  SourceCode: { scriptURL: 'file:///index.android.bundle' },
  StatusBarManager: { HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 },
  I18nManager: { isRTL: false, doLeftAndRightSwapInRTL: true },
  RNCSafeAreaContext: {
    initialWindowMetrics: {
      insets: { top: 24, bottom: 48, left: 0, right: 0 },
      frame: { x: 0, y: 0, width: 392, height: 872 },
    },
  },
}

/** Answers to every name: a function that does nothing, or promises nothing. */
function anything(name, own = {}) {
  return new Proxy(() => {}, {
    get(_, key) {
      if (key in own) return own[key]
      if (key === Symbol.toPrimitive) return () => 0
      if (typeof key === 'symbol' || key === 'then') return undefined
      if (key === 'getConstants') return () => constants[name] ?? {}
      own[key] = anything(key)
      return own[key]
    },
    set: (_, key, value) => Reflect.set(own, key, value),
    has: () => true,
    apply() {
      if (/Permissions?Async$/.test(name)) return Promise.resolve({ granted: false, canAskAgain: false })
      return /Async$|URL$|Settings$|Permission$|^(fetch|is[A-Z])/.test(name)
        ? Promise.resolve(null)
        : undefined
    },
    construct: () => anything(name),
  })
}

const emit = (event, args) => phone.__rctDeviceEventEmitter.emit(event, args)
const nativeModules = {
  NativeDOMCxx: anything('', {
    measure: (_, answer) => answer(0, 0, 392, 772, 0, 100),
    // As Android does, without the status bar.
    measureInWindow: (_, answer) => answer(0, 76, 392, 772),
    measureLayout: (_one, _other, _fail, answer) => answer(0, 100, 392, 40),
  }),
  ExpoGo: null,
  NativeMicrotasksCxx: { queueMicrotask: (run) => void Promise.resolve().then(run) },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (run) => add(() => run({ didTimeout: false, timeRemaining: () => 9 }), 1),
    cancelIdleCallback: drop,
  },
  NativePerformanceCxx: { getSupportedPerformanceEntryTypes: () => [] },
  RNCNetInfo: {
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: {},
    }),
  },
  PlatformLocalStorage: {
    multiGet: (keys, done) =>
      done(
        null,
        keys.map((key) => [key, kept.get(key) ?? null]),
      ),
    multiSet(pairs, done) {
      for (const [key, value] of pairs) kept.set(key, value)
      done(null)
    },
  },
  Networking: {
    async sendRequest(method, url, id, headers, { string, formData } = {}) {
      calls++
      try {
        const reply = await ask(url, {
          method,
          headers: formData ? headers.filter(([name]) => !/content-type/i.test(name)) : headers,
          body: /GET|HEAD/.test(method) ? undefined : string,
        })
        const text = await reply.text()
        emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url])
        emit('didReceiveNetworkData', [id, text])
        emit('didCompleteNetworkResponse', [id, null, false])
      } catch (error) {
        emit('didCompleteNetworkResponse', [id, String(error), false])
      }
      calls--
    },
  },
}

/** Objects of the native side say yes to every name. */
const ofPhone = (own) => new Proxy(own, { has: () => true })
const node = (tag, name, props, handle, children = []) => ofPhone({ tag, name, props, handle, children })
let drawn = []
let onEvent
const laidOut = new Set()
const frame = { x: 0, y: 0, width: 392, height: 700 }
function visit(seen, nodes = drawn, above = []) {
  for (const one of nodes) {
    seen(one, above)
    visit(seen, one.children, [...above, one.name])
  }
}
/** What phones cannot draw, though a browser can. */
const noteFaults = () =>
  visit(({ name, props }, above) => {
    if (name === 'RCTRawText' && !/Text$|Paragraph/.test(above.at(-1)))
      faults.add(
        `The text ${JSON.stringify(props.text)} stands outside of <Text>, in ${above.slice(-4).join(' > ')}`,
      )
    for (const [key, value] of Object.entries(props))
      if (typeof value === 'number' && !Number.isFinite(value)) faults.add(`${name} has ${key}: ${value}`)
    if (/^broken-/.test(props.testID)) faults.add(`There is a ${props.testID.replace('-', ' ')}`)
  })
const layOut = () =>
  visit(({ tag, props, handle }) => {
    if (!props.onLayout || laidOut.has(tag)) return
    laidOut.add(tag)
    onEvent?.(handle, 'topLayout', { layout: frame, target: tag })
  })

const fabric = {
  createNode: (tag, name, _root, props, handle) => node(tag, name, props ?? {}, handle),
  cloneNode: (one) => ofPhone({ ...one, children: [...one.children] }),
  cloneNodeWithNewChildren: (one, children = []) => ofPhone({ ...one, children: [...children] }),
  cloneNodeWithNewProps: (one, props) => ofPhone({ ...one, props: { ...one.props, ...props } }),
  cloneNodeWithNewChildrenAndProps: (one, children, props) =>
    ofPhone({
      ...one,
      props: { ...one.props, ...(Array.isArray(children) ? props : children) },
      children: Array.isArray(children) ? [...children] : [],
    }),
  createChildSet: () => [],
  appendChild(parent, child) {
    parent.children.push(child)
    return parent
  },
  appendChildToSet: (set, child) => void set.push(child),
  completeRoot(_root, set) {
    drawn = set
    add(layOut)
  },
  registerEventHandler(handler) {
    onEvent = handler
  },
  measure: (_, answer) => answer(0, 0, 300, 40, 0, 100),
  measureInWindow: (_, answer) => answer(0, 100, 300, 40),
  measureLayout: (_one, _other, _fail, answer) => answer(0, 100, 300, 40),
  dispatchCommand() {},
  sendAccessibilityEvent() {},
  setNativeProps() {},
  setIsJSResponder() {},
  configureNextLayoutAnimation() {},
  getBoundingClientRect: () => [0, 100, 300, 40],
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => 32,
}

const scheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_scheduleCallback(_priority, run) {
    const task = { run }
    const go = () => {
      const { run: work } = task
      task.run = undefined
      const rest = work?.(false)
      if (typeof rest !== 'function') return
      task.run = rest
      add(go)
    }
    add(go)
    return task
  },
  unstable_cancelCallback(task) {
    task.run = undefined
  },
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_now: () => now,
  unstable_getCurrentPriorityLevel: () => 3,
}

class EventEmitter {
  addListener = () => ({ remove() {} })
  removeListener() {}
  removeAllListeners() {}
  emit() {}
  listenerCount = () => 0
}
class SharedObject extends EventEmitter {
  release() {}
}
const expoModules = {
  ExpoGo: undefined,
  ExpoObserve: anything('', { getIntegrations: () => ({}) }),
  ExpoLocalization: anything('', { getLocales: () => [{ languageCode: 'en', languageTag: 'en-US' }] }),
  ExponentConstants: anything('', { manifest: '{"name":"Harborly"}', executionEnvironment: 'bare' }),
  ExpoUpdates: anything('', { manifestString: '{}' }),
  ExpoSecureStore: anything('', {
    getValueWithKeyAsync: async (key) => kept.get(key) ?? null,
    setValueWithKeyAsync: async (value, key) => void kept.set(key, value),
  }),
}
const expoModule = (name) =>
  (expoModules[name] ??= new Proxy(anything(name), {
    // What a module exports in capitals are its classes.
    get: (own, key) => (/^[A-Z]/.test(String(key)) ? class extends SharedObject {} : own[key]),
  }))

const phone = vm.createContext({
  btoa,
  atob,
  TextEncoder,
  __turboModuleProxy: (name) =>
    name in nativeModules ? nativeModules[name] : /Observer/.test(name) ? null : anything(name),
  nativeModuleProxy: {},
  __nativeComponentRegistry__hasComponent: () => true,
  RN$Bridgeless: true,
  RN$registerCallableModule() {},
  RN$handleException(error) {
    note(error)
    return true
  },
  nativePerformanceNow: () => now,
  performance: { now: () => now },
  nativeRuntimeScheduler: scheduler,
  nativeFabricUIManager: fabric,
  // It tells its own objects from others, and takes only those. As the value of an animation, each is 0.
  __workletsModuleProxy: new Proxy({}, { get: () => () => vm.runInContext('({ valueOf: () => 0 })', phone) }),
  setTimeout: (run, wait, ...args) => add(() => run(...args), wait),
  setInterval: (run, wait, ...args) => add(() => run(...args), wait, Math.max(wait, 50)),
  setImmediate: (run, ...args) => add(() => run(...args)),
  requestAnimationFrame: (run) => add(() => run(now), 16),
  clearTimeout: drop,
  clearInterval: drop,
  clearImmediate: drop,
  cancelAnimationFrame: drop,
  console: { log() {}, info() {}, debug() {}, warn() {}, error() {} },
  expo: {
    EventEmitter,
    SharedObject,
    NativeModule: class extends EventEmitter {},
    SharedRef: class extends SharedObject {},
    getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
    modules: new Proxy(
      {},
      { get: (_, name) => (name in expoModules ? expoModules[name] : expoModule(name)) },
    ),
  },
})
// What the phones' engine lacks.
vm.runInContext(
  `for (const name of ['PluralRules', 'RelativeTimeFormat', 'DisplayNames', 'ListFormat', 'Segmenter']) delete Intl[name]
  delete Array.prototype.toSorted; delete Object.groupBy; delete Map.groupBy; delete Promise.withResolvers
  delete Array.fromAsync; delete globalThis.Iterator; delete globalThis.FinalizationRegistry`,
  phone,
)

// ── The walk
const [file] = readdirSync(FOLDER).filter((name) => name.endsWith('.js'))
vm.runInContext(readFileSync(FOLDER + file, 'utf8'), phone, { filename: 'bundle.js' })
phone.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }, 1)
await pass(4000)

const { inside } = phone
const keyboard = (event, screenY) =>
  emit(event, { duration: 0, endCoordinates: { screenX: 0, screenY, width: 392, height: 872 - screenY } })

/** The sizes of what the top screen draws, if it has something to type in. */
function sizesWithField() {
  const screens = []
  visit((one, above) => {
    if (one.name === 'RNSScreen' && !above.includes('RNSScreen')) screens.push(one)
  })
  const sizes = []
  let hasField = false
  visit(({ name, props }) => {
    if (/TextInput$/.test(name) && props.editable !== false) hasField = true
    sizes.push([props.height, props.bottom, props.paddingBottom])
  }, screens.slice(-1))
  return hasField && sizes.join()
}

// Their field is lifted by an animation, which does not run here.
const lifted = ['ChatScreen', 'imChat', 'BunkerNegotiateScreen', 'PANegotiateScreen']

/** Android makes no room for the keyboard by itself. */
async function noteCoveredField(name) {
  const before = sizesWithField()
  if (!before || lifted.includes(name)) return
  keyboard('keyboardDidShow', 520)
  await pass(600)
  if (sizesWithField() === before) faults.add('Nothing makes room for the keyboard')
  keyboard('keyboardDidHide', 872)
  await pass(600)
}

let failed = 0
async function look(name, open, close) {
  if (wanted.length && !wanted.includes(name)) return
  const opened = open()
  await pass(2000)
  if (inside.routes.includes(name)) await noteCoveredField(name)
  noteFaults()
  if (faults.size) console.log(`${name}\n  ${[...faults].join('\n  ')}`)
  if (faults.size) failed++
  faults.clear()
  close(opened)
  await pass(700)
}

// These go on with what the page before them holds.
const continued = ['quotationEdit', 'verifyOTPCodeScreen']
// These end the session when they open.
const signIns = ['login', 'LoginWithOTPScreen']
const screens = inside.routes.filter((name) => ![...continued, ...signIns].includes(name))
for (const name of [...screens, ...signIns])
  await look(name, () => inside.navigate(name, parameters[name]), inside.goHome)
// This one never comes to rest.
const samples = inside.samples.filter((name) => name !== 'Busy chat')
for (const name of samples)
  await look(
    name,
    () => inside.show(name),
    (overlay) => overlay.close(),
  )
console.log(`${failed} of ${screens.length + 2} screens and ${samples.length} components have faults`)
process.exit(failed ? 1 : 0)
