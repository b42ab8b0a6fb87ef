import { fireEvent, screen } from '@testing-library/react'
import { systemAlert } from './index.web'

test('a dialog that asks for a decision closes by its buttons only', () => {
  const decide = jest.fn()
  systemAlert.alert('Thông báo', 'Vào cài đặt?', [{ text: 'Hủy' }, { text: 'Đồng ý', onPress: decide }])
  const dialog = screen.getByRole('alertdialog', { name: 'Thông báo' })
  fireEvent.keyUp(document.body, { key: 'Escape' })
  fireEvent.click(dialog.parentElement as HTMLElement)
  expect(decide).not.toHaveBeenCalled()
  fireEvent.click(screen.getByRole('button', { name: 'Đồng ý' }))
  expect(decide).toHaveBeenCalledTimes(1)
  expect(screen.queryByRole('alertdialog')).toBeNull()
})
