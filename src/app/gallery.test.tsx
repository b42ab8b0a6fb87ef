import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { NavigationContainer } from '@react-navigation/native'
import { render } from '@testing-library/react'
import { Provider } from 'react-redux'
import type { GalleryExample } from '@/components/gallery/types'
import { store } from './store/store'

const folder = join(__dirname, '..')
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) =>
  name.endsWith('.gallery.tsx'),
)

// The gallery itself can't be tested here: it needs the bundler.
test.each(files)('every example of %s can be drawn', (name) => {
  const examples: readonly GalleryExample[] = require(join(folder, name)).default
  for (const { name: title, Example } of examples) {
    const { container, unmount } = render(
      <Provider store={store}>
        <NavigationContainer>
          <Example />
        </NavigationContainer>
      </Provider>,
    )
    expect([title, container.childElementCount]).not.toEqual([title, 0])
    unmount()
  }
})
