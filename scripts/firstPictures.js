const { readFileSync } = require('node:fs')
const { join } = require('node:path')

const icons = `account-circle-outline account-hard-hat barrel face-agent ferry home magnify menu message-text-outline
  package-variant-closed pier-crane shield-check tag tools`
const drawings = 'backgrounds/home_en backgrounds/home_zh backgrounds/tab_bar brand/logo_white'
const pictures = new Set([
  ...icons.split(/\s+/).map((name) => `node_modules/@mdi/svg/svg/${name}`),
  ...drawings.split(' ').map((name) => `src/resource/images/${name}`),
])

const ADDRESS = /"[^"]*\/assets\/([^".]+)\.[0-9a-f]{32}\.svg"/g

/** The browser's script with the pictures of the first screen in it: each by itself would be asked for after it. */
exports.withFirstPictures = (script) =>
  script.replace(ADDRESS, (address, picture) => {
    if (!pictures.has(picture)) return address
    const svg = readFileSync(join(__dirname, '..', `${picture}.svg`), 'utf8').trim()
    return JSON.stringify(`data:image/svg+xml,${encodeURI(svg.replaceAll('"', "'")).replaceAll('#', '%23')}`)
  })
