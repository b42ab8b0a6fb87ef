import { render } from '@testing-library/react'
import { MotionView } from './index.web'

test('browsers understand the transforms of an animation', () => {
  render(
    <MotionView
      style={{
        animationName: {
          '0%': { transform: [{ rotate: '-15deg' }, { translateX: 0 }] },
          '100%': { opacity: 1, transform: [{ scale: 2 }, { translateX: 8 }] },
        },
        animationDuration: '1s',
      }}
    />,
  )
  const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules])
  const text = rules.map(({ cssText }) => cssText).join('')
  expect(text).toContain('transform: scale(2) translateX(8px)')
})
