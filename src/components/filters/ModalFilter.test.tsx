import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { VudiverButton } from '@/components/buttons/VudiverButton'
import { ModalFilter } from './ModalFilter'

const option = (brandId: number, brandName: string) => ({ brandId, brandName, checked: brandId === 1 })
const filters = [
  {
    title: { brandId: -1, brandName: 'Trạng thái' },
    data: [option(-1, 'Mọi trạng thái'), option(1, 'Đã huỷ')],
  },
  { title: { brandId: 7, brandName: 'Chuỗi' }, data: [option(-1, 'Mọi chuỗi'), option(3, 'Pellora')] },
]
const onApply = jest.fn()

function Host() {
  const [isShown, setShown] = useState(true)
  return (
    <>
      <VudiverButton text="Mở" onPress={() => setShown(true)} />
      <ModalFilter
        filters={filters}
        initFilterCheckEmpty
        isShowFilter={isShown}
        selectionFilter={onApply}
        onPress={() => setShown(false)}
      />
    </>
  )
}

const press = (name: string) => fireEvent.click(screen.getByText(name))
const isChosen = (name: string) => screen.getByRole('radio', { name }).getAttribute('aria-checked')

test('what was chosen and not applied is forgotten; clearing chooses the first of each section and applies', () => {
  render(<Host />)
  press('Đã huỷ')
  press('Pellora')
  expect(isChosen('Pellora')).toBe('true')
  fireEvent.click(screen.getByRole('button', { name: 'Đóng' }))
  expect(onApply).not.toHaveBeenCalled()
  press('Mở')
  expect(isChosen('Mọi chuỗi')).toBe('true')

  press('Đã huỷ')
  press('ÁP DỤNG')
  const chosen = () =>
    onApply.mock.lastCall[0].map(
      ({ data }: (typeof filters)[0]) => data.find(({ checked }) => checked)?.brandId,
    )
  expect(chosen()).toEqual([1, -1])
  press('Mở')
  press('XOÁ BỘ LỌC')
  expect(chosen()).toEqual([-1, -1])
})

test('a tap on a blank part forgets what was chosen, and keys pass that part by', () => {
  render(<Host />)
  press('Pellora')
  expect(screen.getByRole('dialog').querySelectorAll('[tabindex="0"]:not([role])')).toHaveLength(0)
  press('Bộ lọc')
  press('Mở')
  expect(isChosen('Mọi chuỗi')).toBe('true')
})
