import { spawn } from 'node:child_process'
import { serve } from '@hono/node-server'
import { build } from 'esbuild'
import { Hono } from 'hono'
import { accounts, SAMPLE_PASSWORD } from '../services/records/users'
import { openBrowser, openPhone } from './browser'
import type {} from './chatClient'
import { median, percentile } from './figures'

const MESSAGES = 500
const SERVICES = 4210
const PAGE = 4211
const settings = { EXPO_PUBLIC_SERVER: `http://localhost:${SERVICES}` }

/** The chat's stores alone: no screen takes part in this measurement. */
async function bundle() {
  const { outputFiles } = await build({
    entryPoints: ['bench/chatClient.ts'],
    bundle: true,
    write: false,
    minify: true,
    alias: { 'react-native': 'react-native-web' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    loader: { '.js': 'jsx', '.svg': 'dataurl', '.png': 'dataurl' },
    define: {
      __DEV__: 'false',
      global: 'globalThis',
      'process.env': JSON.stringify({ ...settings, NODE_ENV: 'production', EXPO_OS: 'web' }),
    },
    tsconfigRaw: {
      compilerOptions: { useDefineForClassFields: true, jsx: 'react-jsx', paths: { '@/*': ['./src/*'] } },
    },
    logLevel: 'error',
  })
  return outputFiles[0]?.text ?? ''
}

async function startServices() {
  const process_ = spawn('npx', ['tsx', 'services/server.ts'], {
    detached: true,
    stdio: 'ignore',
    env: { ...process.env, ...settings, PORT: String(SERVICES) },
  })
  const isReady = () => fetch(`${settings.EXPO_PUBLIC_SERVER}/health`).catch(() => undefined)
  while (!(await isReady())) await new Promise((resolve) => setTimeout(resolve, 100))
  return () => process.kill(-Number(process_.pid))
}

/** From pressing send until the message stands in the other user's open chat, two browsers on one machine. */
export async function measureChat() {
  const script = await bundle()
  const site = new Hono()
    .get('/client.js', (c) => c.body(script, 200, { 'content-type': 'text/javascript' }))
    .get('/', (c) => c.html('<!doctype html><script src="/client.js"></script>'))
  const server = serve({ fetch: site.fetch, port: PAGE, hostname: 'localhost' })
  const stopServices = await startServices()
  const browser = await openBrowser()
  try {
    const [buyer, supplier] = [await openPhone(browser), await openPhone(browser)]
    const people = [
      [buyer, accounts.buyer, 'Teo Kai Wen'],
      [supplier, accounts.supplier, 'Mara Lindqvist'],
    ] as const
    for (const [page, email, partner] of people) {
      await page.goto(`http://localhost:${PAGE}`)
      await page.evaluate((call) => window.chatClient.open(...call), [
        email,
        SAMPLE_PASSWORD,
        partner,
      ] as const)
    }

    const taken: number[] = []
    for (let number = 0; number < MESSAGES; number++) {
      const text = `message ${number}`
      const pressed = await buyer.evaluate((words) => window.chatClient.send(words), text)
      await supplier.waitForFunction((words) => window.chatClient.seen(words), text, { polling: 5 })
      taken.push(((await supplier.evaluate((words) => window.chatClient.seen(words), text)) ?? 0) - pressed)
    }
    return {
      'chat, from send to the other store, median (ms)': median(taken),
      'chat, from send to the other store, 99th percentile (ms)': percentile(taken, 0.99),
    }
  } finally {
    await browser.close()
    server.close()
    stopServices()
  }
}
