import * as kit from '.'

// Published feature modules import these.
const NAMES = `
  BarCodeView BaseModal BaseTextShowMore BaseView BottomSheet Carousel CarouselV2 Dropdown DropdownComponent
  DropdownUser FastImage Image ModalAddStore MultiSelect MultiSelectComponent MySearch MyText MyTextInput Navigation
  Pagination PhotoGrid Popup QRCodeView RadioButton Select Switch Tooltip TouchableDebounce VirtualKeyboard
  WrapperContainerBase XButton XProduct XSkeleton XSquareLoading XTickets
`

test('the kit offers what it has always offered, and nothing else', () => {
  expect(Object.keys(kit).sort()).toEqual(NAMES.trim().split(/\s+/))
  expect(Object.values(kit).filter((component) => !component)).toEqual([])
  expect(Object.keys(kit.Popup)).toEqual(['Alert', 'Action'])
})
