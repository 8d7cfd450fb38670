import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { VERIFICATION_URL } from '@/core/settings/ApiEndpoints'
import { onReset } from './records/lists'
import { at } from './reply'

/** What the verification page hands to the application, which sends it with its next sign-in or code request. */
export interface Verification {
  sessionId?: string
  scene?: string
  sig?: string
  token?: string
}

const passed = new Map<string, string>()
onReset(() => passed.clear())

export function passVerification(scene = 'nc'): Required<Verification> {
  const [sessionId, sig, token] = [randomUUID(), randomUUID(), randomUUID()]
  passed.set(sessionId, sig)
  return { sessionId, scene, sig, token }
}

/** Whether a person was there; each pass of the page counts once. */
export function isPerson({ sessionId = '', sig }: Verification) {
  const isRight = sig !== undefined && passed.get(sessionId) === sig
  if (isRight) passed.delete(sessionId)
  return isRight
}

const TEXTS = {
  en: { nc: 'Press to verify', ic: 'Slide to the end to verify', done: 'Verified' },
  zh: { nc: '点击完成验证', ic: '滑到最右边完成验证', done: '验证通过' },
}

export const verification = new Hono().get(at(VERIFICATION_URL, '', ':page{(nc|ic)\\.html}'), (c) => {
  const texts = TEXTS[c.req.query('lang') === 'zh' ? 'zh' : 'en']
  const scene = c.req.param('page') === 'ic.html' ? 'ic' : 'nc'
  return c.html(html`<!doctype html>
    <meta name="viewport" content="width=device-width">
    <style>
      body { margin: 0 }
      label, button, input { box-sizing: border-box; width: 100%; margin: 0; font: 15px sans-serif; text-align: center }
      button { height: 48px; border: 1px solid #ccc; border-radius: 4px; background: #f7f7f7 }
    </style>
    ${
      scene === 'ic'
        ? html`<label>${texts.ic}<input type="range" value="0" oninput="if (this.value === '100') pass(this)"></label>`
        : html`<button onclick="pass(this)">${texts.nc}</button>`
    }
    <script>
      function pass(control) {
        const result = JSON.stringify(${raw(JSON.stringify(passVerification(scene)))})
        control.disabled = true
        control.textContent = ${raw(JSON.stringify(texts.done))}
        if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(result)
        else window.parent.postMessage(result, '*')
      }
    </script>`)
})
