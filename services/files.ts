/*
 * Acts as an object store in memory: files arrive as a form or as a signed PUT, and both ways end
 * in `stored` under a path. For the PUT a client first fetches a key, which the token route puts
 * in `issued`, and `isSigned` checks the request against it. Reading goes through `serve`, which
 * prefers a stored file and otherwise draws a picture or makes a PDF where the path calls for one.
 * A reset empties both maps, so keys given out before it no longer work.
 */
import { createHmac, randomBytes, randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import {
  AliOSS,
  ATTACHMENT_PREVIEW_URL,
  BASE_URL,
  FILE_BUCKET_URL,
  OSS_TOKEN_URL,
  paths,
  SOURCE_URL,
} from '@/core/settings/ApiEndpoints'
import { drawCash, drawMembers } from './pictures'
import { onReset } from './records/lists'
import { at, route, status } from './reply'
import { recognise } from './session'

const LIFETIME = 15 * 60_000
const CLOCKS_MAY_DIFFER = 15 * 60_000

/** The operator's object store, for as long as the services run. */
const stored = new Map<string, { bytes: ArrayBuffer; type: string }>()
const issued = new Map<string, { secret: string; token: string; expires: number }>()
onReset(() => {
  stored.clear()
  issued.clear()
})

/** Where a file of this name can be had; a PDF that nobody stored is a page with its name. */
export const fileAddress = (path: string) =>
  FILE_BUCKET_URL + path.split('/').map(encodeURIComponent).join('/')

/** A text that somebody has stored. Phones know it by the host at which they reach us, so only the path tells which. */
export function storedText(address: string) {
  const { pathname: bucket } = new URL(FILE_BUCKET_URL)
  const { pathname } = new URL(address, FILE_BUCKET_URL)
  // Undoes the encoding of `fileAddress`, since the keys of `stored` are plain paths: `a%20b.pdf`
  // is looked up as `a b.pdf`.
  const path = decodeURIComponent(pathname.slice(bucket.length))
  const file = pathname.startsWith(bucket) ? stored.get(path) : undefined
  return file && new TextDecoder().decode(file.bytes)
}

async function keepForm(c: Context) {
  const { file, env, ossFilePath, project } = await c.req.parseBody()
  if (!file || typeof file === 'string' || !env || !project || typeof ossFilePath !== 'string')
    return status(c, 400, 'An upload has the fields file, env, ossFilePath and project')
  // The environment is part of the key: `dev` and `crew/a.pdf` give `dev/crew/a.pdf`.
  const path = `${env}/${ossFilePath}`
  stored.set(path, { bytes: await file.arrayBuffer(), type: file.type })
  return c.text(fileAddress(path))
}

function isSigned(c: Context, path: string) {
  const [, id = '', signature] = c.req.header('authorization')?.match(/^OSS (.+):(.+)$/) ?? []
  const key = issued.get(id)
  if (!key || key.expires < Date.now() || c.req.header('x-oss-security-token') !== key.token) return false
  // A missing or unreadable date gives `NaN`, for which `<` is false, so the request is refused.
  // Turned round to `>=`, the test would let it through.
  if (!(Math.abs(Date.now() - Date.parse(c.req.header('x-oss-date') ?? '')) < CLOCKS_MAY_DIFFER)) return false
  // The client signs the same lines in the same order; another order, header or line break gives
  // another digest.
  const signed = [
    'PUT',
    '',
    c.req.header('content-type'),
    c.req.header('x-oss-date'),
    `x-oss-date:${c.req.header('x-oss-date')}`,
    `x-oss-security-token:${key.token}`,
    `/${AliOSS.bucketName}/${path}`,
  ]
  return createHmac('sha1', key.secret).update(signed.join('\n')).digest('base64') === signature
}

function page(title: string) {
  // Brackets and backslashes have a meaning in a PDF string, so they become spaces. What is left
  // is ASCII, so lengths in characters are lengths in bytes, on which `Length` and the offsets
  // rely.
  const text = `BT /F 18 Tf 50 770 Td (${title.replace(/[^\w .-]/g, ' ')}) Tj ET`
  // The position gives the number: the first is object 1, and references such as `3 0 R` depend on
  // this order.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>',
    `<</Length ${text.length}>>stream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ]
  let pdf = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    // Taken before the object is appended. The header has 9 characters, so the first object gets
    // `0000000009`.
    const offset = pdf.length
    pdf += `${index + 1} 0 obj${object}endobj\n`
    return `${String(offset).padStart(10, '0')} 00000 n \n`
  })
  // The 6 stands for five objects and the free entry 0, and has to change with their number.
  const table = `xref\n0 6\n0000000000 65535 f \n${offsets.join('')}trailer<</Size 6/Root 1 0 R>>`
  // `pdf` does not contain the table, so its length is the place where the table begins.
  return `${pdf}${table}\nstartxref\n${pdf.length}\n%%EOF`
}

function serve(c: Context, path: string) {
  const file = stored.get(path)
  if (file) return c.body(file.bytes, 200, { 'content-type': file.type })
  const name = path.split('/').at(-1) ?? ''
  const part = AliOSS.files.allianceMembers.indexOf(path)
  if (part >= 0) return drawMembers(c, part > 0)
  if (name.startsWith('ctm_')) return drawCash(c, name)
  if (!path.endsWith('.pdf')) return status(c, 404, 'There is no such file')
  return c.body(page(name), 200, { 'content-type': 'application/pdf' })
}

export const files = new Hono()
  .on(...route(paths.uploadImage), keepForm)
  .post(at(BASE_URL, 'oss/oss/file'), keepForm)
  .get(at(OSS_TOKEN_URL, '/oss/token/crew'), recognise, (c) => {
    const accessKeyId = randomUUID()
    const key = {
      secret: randomBytes(20).toString('hex'),
      token: randomUUID(),
      expires: Date.now() + LIFETIME,
    }
    issued.set(accessKeyId, key)
    return c.json({ accessKeyId, accessKeySecret: key.secret, securityToken: key.token })
  })
  .put(at(AliOSS.endpoint, '', ':path{.+}'), async (c) => {
    const path = c.req.param('path') ?? ''
    if (!isSigned(c, path)) return status(c, 403, 'The signature does not fit')
    stored.set(path, {
      bytes: await c.req.arrayBuffer(),
      type: c.req.header('content-type') ?? 'application/octet-stream',
    })
    return c.body(null)
  })
  .get(at(FILE_BUCKET_URL, '', ':path{.+}'), (c) => serve(c, c.req.param('path') ?? ''))
  .get(at(SOURCE_URL, '/api/common/r/oss'), (c) => serve(c, c.req.query('path')?.replace(/^\//, '') ?? ''))
  // The main site has a viewer for documents; a browser shows them by itself.
  .get(at(ATTACHMENT_PREVIEW_URL), (c) => {
    const { url = '' } = c.req.query()
    // The slash matters: without it, a longer host name that begins like `SOURCE_URL` would match
    // too.
    return url.startsWith(`${SOURCE_URL}/`) ? c.redirect(url) : status(c, 404, 'There is no such file')
  })
