import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useImperativeHandle } from 'react'
import { ActionSheet } from './ActionSheet'
import type { SheetFrameProps } from './SheetFrame'

const library = { isMissing: false, dismiss: () => {} }
/** A sheet that closes at once. The real one waits for its animation, which doesn't run in tests. */
jest.mock('./LoadedSheet', () => ({
  get LoadedSheet() {
    if (library.isMissing) throw new Error('No connection')
    return ({ ref, children, onDismiss }: SheetFrameProps) => {
      library.dismiss = () => onDismiss?.()
      useImperativeHandle(ref, () => ({ present() {}, close: library.dismiss }) as never)
      return children
    }
  },
}))

const choose = jest.fn()
const draw = () =>
  render(
    <ActionSheet
      options={['Sao chép', 'Thu hồi', 'Quay lại']}
      cancelIndex={2}
      destructiveIndex={1}
      onChoose={choose}
    />,
  )

test.each([
  ['an option', () => fireEvent.click(screen.getByText('Thu hồi')), 1],
  ['its last button', () => fireEvent.click(screen.getByText('Quay lại')), 2],
  ['closing it', () => library.dismiss(), 2],
])('an action sheet tells what was chosen by %s', async (_way, end, index) => {
  draw()
  await screen.findByText('Sao chép')
  expect(choose).not.toHaveBeenCalled()
  end()
  expect(choose.mock.calls).toEqual([[index]])
})

test('a sheet whose code cannot be loaded counts as closed, so that the next press opens it', async () => {
  library.isMissing = true
  draw()
  await waitFor(() => expect(choose.mock.calls).toEqual([[2]]))
})
