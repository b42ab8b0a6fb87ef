// The build settings of `.env` for tools that Expo does not start. What the environment holds already wins.
const { createHash } = require('node:crypto')
const { existsSync, readFileSync } = require('node:fs')
const { join } = require('node:path')

/**
 * @param {string} root
 * @param {string[]} [files]
 * @param {Record<string, string | undefined>} [settings]
 */
function loadSettings(root, files = ['.env.local', '.env'], settings = process.env) {
  for (const name of files) {
    const file = join(root, name)
    if (!existsSync(file)) continue
    for (const line of readFileSync(file, 'utf8').split('\n')) {
      const [, key, value] = /^([A-Z0-9_]+)=(.*)$/.exec(line.trim()) ?? []
      if (key) settings[key] ??= value.replace(/^"(.*)"$/, '$1')
    }
  }
  return settings
}

/** Is another text for other settings of the app, without telling them. */
function markSettings() {
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  return createHash('md5').update(JSON.stringify(settings.sort())).digest('hex')
}

module.exports = { loadSettings, markSettings }
