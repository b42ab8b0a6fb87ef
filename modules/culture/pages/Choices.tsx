import { useState } from 'react'
import { View } from 'react-native'
import { Page, type PageProps, Sample } from './Sample'

const CITIES = [
  { label: 'TP. Hồ Chí Minh', value: 79 },
  { label: 'Hà Nội', value: 1 },
  { label: 'Đà Nẵng', value: 48 },
  { label: 'Cần Thơ', value: 92 },
]

const SIZES = [
  { label: 'Nhỏ', value: 's' },
  { label: 'Vừa', value: 'm' },
  { label: 'Lớn', value: 'l' },
]

const STAFF = [
  { code: 1021, profile: { first: 'Quỳnh', last: 'Nguyễn Hoàng Phương', photo: 'phone.svg' } },
  { code: 1188, profile: { first: 'Dũng', last: 'Trần', photo: 'bag.svg' } },
  { code: 1203, profile: { first: 'Thảo', last: 'Lê Thị', photo: 'milk.svg' } },
]

/** Ways to choose: lists that open in place, lists that float, rings and switches. */
export function Choices({ kit, pictures }: PageProps) {
  const [city, setCity] = useState<number | string>()
  const [cities, setCities] = useState<Array<number | string>>([79, 48])
  const [person, setPerson] = useState(STAFF[0])
  const [isOn, setIsOn] = useState(true)
  return (
    <Page>
      <Sample kit={kit} name="Select">
        <kit.Select data={CITIES} label="Chọn tỉnh, thành phố" onSelect={() => {}} />
      </Sample>
      <Sample kit={kit} name="Select: value, disabled">
        <kit.Select data={CITIES} value={1} disabled onSelect={() => {}} />
      </Sample>
      <Sample kit={kit} name="MultiSelect">
        <kit.MultiSelect
          data={CITIES}
          value={[79, 48]}
          label="Chọn nơi nhận tin"
          selectedItemStyle={{ backgroundColor: '#FFF6DC' }}
          onSelect={() => {}}
        />
      </Sample>
      <Sample kit={kit} name="Dropdown">
        <kit.Dropdown
          data={CITIES}
          value={city}
          placeholder="Chọn tỉnh, thành phố"
          onSelect={({ value }) => setCity(value)}
        />
      </Sample>
      <Sample kit={kit} name="DropdownComponent">
        <kit.DropdownComponent
          data={CITIES}
          value={city}
          placeholder="Chọn và tìm trong danh sách"
          onSelect={({ value }) => setCity(value)}
        />
      </Sample>
      <Sample kit={kit} name="MultiSelectComponent">
        <kit.MultiSelectComponent
          data={CITIES}
          value={cities}
          placeholder="Chọn nơi nhận tin"
          onSelect={setCities}
        />
      </Sample>
      <Sample kit={kit} name="DropdownUser" isWide>
        <View style={{ paddingHorizontal: 16 }}>
          <kit.DropdownUser
            data={STAFF}
            selectedItem={person}
            stringKey="code"
            stringValue="code"
            stringLastName="profile.last"
            stringFirstName="profile.first"
            stringUrlImage="profile.photo"
            urlImage={`${pictures}/art/product/`}
            label="Chọn nhân viên"
            styleButton={{ width: '100%' }}
            onSelect={({ id }) => setPerson(STAFF.find(({ code }) => code === id) ?? STAFF[0])}
          />
        </View>
      </Sample>
      <Sample kit={kit} name="RadioButton">
        <kit.RadioButton data={SIZES} value="m" onSelect={() => {}} />
      </Sample>
      <Sample kit={kit} name="RadioButton: vertical, size">
        <kit.RadioButton
          data={SIZES}
          value="s"
          vertical
          size="large"
          activeDotColor="#0057BE"
          onSelect={() => {}}
        />
      </Sample>
      <Sample kit={kit} name="Switch">
        <kit.Switch value={isOn} onValueChange={setIsOn} accessibilityLabel="Nhận tin khuyến mãi" />
      </Sample>
    </Page>
  )
}
