/*
 * Wraps content in a complete small HTML page with one fixed style sheet. Hono's `html` escapes
 * plain strings, so `content` shows as text unless the caller built it with `html` too.
 */
import type { Context } from 'hono'
import { html } from 'hono/html'

/**
 * Has to be made with `html`: as a plain string it would be escaped when the page inserts it, and
 * the rules would appear as text.
 */
const look = html`<style>
  body { margin: 0; padding: 12px; background: #f2f5f8; color: #14263a; font: 15px/1.55 system-ui, "PingFang SC", "Microsoft YaHei", sans-serif; }
  main { max-width: 640px; margin: 0 auto; padding: 4px 16px 16px; border-radius: 8px; background: #fff; }
  h1 { margin: 16px 0 4px; font-size: 20px; line-height: 1.3; }
  h2 { margin: 20px 0 4px; font-size: 16px; }
  p { margin: 8px 0; }
  .when { color: #5f6f82; font-size: 13px; }
  input { box-sizing: border-box; width: 100%; min-height: 44px; padding: 0 12px; border: 1px solid #cbd5de; border-radius: 8px; font: inherit; }
  button { width: 100%; min-height: 44px; border: 0; border-radius: 8px; background: #0a6ebd; color: #fff; font: inherit; font-weight: 600; }
</style>`

/** A page of the operator's web site, in the look of the application that shows it. */
export const webPage = (c: Context, content: unknown, language = 'en') =>
  c.html(
    html`<!doctype html><html lang="${language}"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Harborly</title>${look}<main>${content}</main></html>`,
  )
