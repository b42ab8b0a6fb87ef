import type { ComponentType } from 'react'
import { View } from 'react-native'
import { Page, type PageProps, Sample } from './Sample'

const CITIES = [
  { label: 'Hà Nội', value: 1 },
  { label: 'Đà Nẵng', value: 48 },
]

const PHOTOS = ['phone.svg', 'laptop.svg', 'milk.svg'].map((name) => ({ name }))

/** These fill the screen from side to side. */
const WIDE = ['PhotoGrid', 'XProduct']

/**
 * The components as a half-finished module may use them: null for each value that it lacks, and nothing that hears of
 * presses.
 */
const samples = (pictures: string) =>
  ({
    MyText: { text: 'Chữ thường', typeFont: null, addSize: null, style: null },
    BaseTextShowMore: { content: 'Một câu ngắn không cần thu gọn.', maxLine: null, lineHeight: null },
    MyTextInput: { label: 'Họ và tên', defaultValue: null, error: null, placeholder: null },
    XButton: { title: 'Tiếp tục', icon: null, iconPosition: null, loading: null, disabled: null },
    Select: { data: CITIES, value: null, label: null, disabled: null },
    MultiSelect: { data: CITIES, value: null, label: null },
    Dropdown: { data: CITIES, value: null, placeholder: null },
    DropdownComponent: { data: CITIES, value: null, placeholder: null },
    MultiSelectComponent: { data: CITIES, value: null, placeholder: null },
    DropdownUser: {
      data: CITIES,
      stringValue: 'label',
      selectedItem: CITIES[0],
      isReverse: null,
      urlImage: null,
    },
    RadioButton: { data: CITIES, value: null, size: null, vertical: null },
    Switch: { value: null },
    BarCodeView: { value: 'ZLV-2026-001', height: null, maxWidth: null, lineColor: null, text: null },
    PhotoGrid: { source: PHOTOS, link: `${pictures}/art/product/`, imageProps: null, styles: null },
    Pagination: { length: 3, activeIndex: null },
    XSkeleton: { type: null, style: null },
    XSquareLoading: { style: { width: 48, height: 48, backgroundColor: '#FFC62D' } },
    XProduct: { style: null },
  }) satisfies { [Name in keyof PageProps['kit']]?: object }

/** The components when next to nothing is given: the defaults apply, and presses do nothing. */
export const LeftOut = ({ kit, pictures }: PageProps) => (
  <Page>
    {Object.entries(samples(pictures)).map(([name, given]) => {
      const Shown = kit[name as 'XProduct'] as ComponentType<object>
      return (
        <Sample key={name} kit={kit} name={name} isWide={WIDE.includes(name)}>
          <Shown {...given} />
        </Sample>
      )
    })}
    <Sample kit={kit} name="MySearch" isWide>
      <View style={{ height: 120 }}>
        <kit.MySearch
          {...({ data: [], placeholder: null, warningEmptyText: null } as object as SearchProps)}
        />
      </View>
    </Sample>
    <Sample kit={kit} name="WrapperContainerBase" isWide>
      <View style={{ height: 320 }}>
        <kit.WrapperContainerBase
          {...({ nameTitle: 'Đơn hàng', isError: true, messageError: null, componentsLeft: null } as object)}
        />
      </View>
    </Sample>
  </Page>
)

type SearchProps = Parameters<PageProps['kit']['MySearch']>[0]
