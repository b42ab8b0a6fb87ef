import { readdirSync } from 'node:fs'
import { join } from 'node:path'

test('a browser file ends like the phone file beside it: else the bundler takes the phone file in browsers too', () => {
  const files = readdirSync(join(__dirname, '..'), { recursive: true, encoding: 'utf8' })
  const browserFiles = files.filter((file) => /\.web\.tsx?$/.test(file))
  const isShadowed = (file: string) => {
    const other = file.endsWith('x') ? file.replace(/\.web\.tsx$/, '.ts') : file.replace(/\.web\.ts$/, '.tsx')
    return files.includes(other)
  }
  expect(browserFiles.length).toBeGreaterThan(10)
  expect(browserFiles.filter(isShadowed)).toEqual([])
})
