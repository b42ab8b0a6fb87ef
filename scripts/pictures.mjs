// `npm run pictures`: names that the app asks for and nobody has drawn yet.
// `npm run pictures -- sheet [part of a name ...]`: all drawings at four sizes, as .cache/pictures.png.
// `npm run pictures -- launch`: renders the phone's icon, splash picture and favicon anew, and the browser's page.
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import { launch } from '../src/foundation/pictures/art/brand.ts'
import { drawings } from '../src/foundation/pictures/art/later.ts'
import { boxOf, svgOf } from '../src/foundation/pictures/svg.ts'
import { Colors } from '../src/foundation/theme/colors.ts'
import { findBrowser, root } from './lib.mjs'

const [mode, ...filters] = process.argv.slice(2)

function listUndrawn() {
  const missing = new Map()
  for (const entry of readdirSync(join(root, 'src'), { recursive: true })) {
    // In `platform` such names are those of the phone's own pictures.
    if (!/\.tsx?$/.test(entry) || /\.test\.|pictures.art|^platform/.test(entry)) continue
    const source = readFileSync(join(root, 'src', entry), 'utf8')
    // Names in the catalogue are written as named('…'); elsewhere a name begins with "ic_" or "ics_".
    for (const [, listed, name = listed] of source.matchAll(/\bnamed\('(\w+)'\)|['"](ics?_\w+)['"]/g))
      if (!Object.hasOwn(drawings, name)) missing.set(name, [...(missing.get(name) ?? []), entry])
  }
  for (const [name, files] of [...missing].sort()) console.log(`${name}  (${[...new Set(files)].join(', ')})`)
  console.log(`${Object.keys(drawings).length} pictures drawn, ${missing.size} still to draw.`)
}

async function render(html, size, path, options) {
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const page = await browser.newPage({ viewport: size })
  await page.setContent(html)
  await page.screenshot({ path, ...options })
  await browser.close()
}

const sized = (picture, width, height) =>
  svgOf(picture).replace(/width="[\d.]+" height="[\d.]+"/, `width="${width}" height="${height}"`)

async function drawSheet() {
  const names = Object.keys(drawings).filter(
    (name) => !filters.length || filters.some((f) => name.includes(f)),
  )
  const cells = names.map((name) => {
    const [width, height] = boxOf(drawings[name])
    const looks = [16, 24, 48, 120].map((size) =>
      sized(name, (size * width) / Math.max(width, height), (size * height) / Math.max(width, height)),
    )
    return `<figure${drawings[name].color === '#FFFFFF' ? ' class="dark"' : ''}>${looks.join('')}<figcaption>${name}</figcaption></figure>`
  })
  const style =
    'body{display:flex;flex-wrap:wrap;gap:6px;margin:8px;font:11px sans-serif}figure{margin:0;padding:8px;border:1px solid #eee}svg{margin:4px}.dark{background:#666}'
  const path = join(root, '.cache', 'pictures.png')
  mkdirSync(join(root, '.cache'), { recursive: true })
  await render(`<style>${style}</style>${cells.join('')}`, { width: 1560, height: 400 }, path, {
    fullPage: true,
  })
  console.log(path)
}

async function drawLaunchPictures() {
  const sizes = { icon: 1024, foreground: 1024, splash: 528, favicon: 96, notification: 96 }
  for (const [name, size] of Object.entries(sizes))
    await render(
      `<style>body{margin:0}svg{display:block}</style>${sized(launch[name], size, size)}`,
      { width: size, height: size },
      join(root, 'assets', 'pictures', `${name}.png`),
      { omitBackground: true },
    )
  writeFileSync(join(root, 'public', 'index.html'), page())
}

/** Shows the launch picture before any script has arrived; the app's first screen then draws the same one. */
const page = () => `<!doctype html>
<html lang="%LANG_ISO_CODE%">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <meta name="theme-color" content="${Colors.PRIMARY}">
    <title>%WEB_TITLE%</title>
    <style>
      /* Phones' browsers would load the page anew where a sheet, or a form, is pulled down. */
      html, body { height: 100%; overscroll-behavior-y: contain; }
      body { margin: 0; overflow: hidden; background: #e9eaec; }
      #root { display: flex; height: 100%; }
      /* Fields of one line would cut off the second accent of capital letters. */
      input { line-height: 1.6 !important; }
      /* Wider windows show the app in a frame, and this page once more inside it. */
      @media (max-width: 600px) {
        body { background: ${Colors.PRIMARY} url("data:image/svg+xml,${encodeURIComponent(svgOf('image_splash_v2'))}") center / cover; }
      }
    </style>
  </head>
  <body>
    <noscript>Zelvano cần JavaScript để hoạt động.</noscript>
    <div id="root"></div>
  </body>
</html>
`

if (mode === 'sheet') await drawSheet()
else if (mode === 'launch') await drawLaunchPictures()
else listUndrawn()
