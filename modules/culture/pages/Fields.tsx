import { useState } from 'react'
import { View } from 'react-native'
import { Page, type PageProps, Sample } from './Sample'

const STORES = ['Zelvano Nguyễn Huệ', 'Zelvano Trần Quang Khải', 'Zelvano Cầu Giấy', 'Zelvano Hải Châu']

function Search({ kit }: Pick<PageProps, 'kit'>) {
  const [text, setText] = useState('')
  const [emptied, setEmptied] = useState(0)
  const found = STORES.filter((store) => store.toLowerCase().includes(text.toLowerCase()))
  return (
    <View style={{ height: 260 }}>
      <kit.MySearch
        // The field keeps its text until it is drawn anew.
        key={emptied}
        data={found}
        placeholder="Tìm cửa hàng"
        warningEmptyText="Không có cửa hàng nào"
        onChangeText={setText}
        onPressDelete={() => {
          setText('')
          setEmptied(emptied + 1)
        }}
        renderItem={({ item }) => <kit.MyText text={item} style={{ paddingVertical: 12, lineHeight: 20 }} />}
      />
    </View>
  )
}

/** What takes text, and what is pressed. */
export function Fields({ kit }: PageProps) {
  const [number, setNumber] = useState('')
  const [presses, setPresses] = useState(0)
  const count = () => setPresses(presses + 1)
  return (
    <Page>
      <Sample kit={kit} name="MyTextInput">
        <View style={{ gap: 16 }}>
          <kit.MyTextInput label="Họ và tên" placeholder="Nguyễn Văn An" />
          <kit.MyTextInput
            label="Số điện thoại"
            defaultValue="0930 000"
            error="Số điện thoại phải có 10 chữ số"
          />
        </View>
      </Sample>
      <Sample kit={kit} name="MySearch">
        <Search kit={kit} />
      </Sample>
      <Sample kit={kit} name="XButton">
        <View style={{ gap: 12 }}>
          <kit.XButton title="Tiếp tục" />
          <kit.XButton title="Gọi cửa hàng" icon="ic_phone" />
          <kit.XButton title="Xem tất cả" icon="ic_right" iconPosition="right" />
          <kit.XButton title="Đang gửi" loading />
          <kit.XButton title="Hết quà" disabled />
        </View>
      </Sample>
      <Sample kit={kit} name="TouchableDebounce">
        <kit.TouchableDebounce onPress={count}>
          <kit.MyText text={`Chạm thật nhanh: ${presses}`} style={{ lineHeight: 44, color: '#0057BE' }} />
        </kit.TouchableDebounce>
      </Sample>
      <Sample kit={kit} name="Tooltip">
        <kit.Tooltip text="Điểm chờ được cộng vào tài khoản khi hết thời gian đổi trả.">
          <kit.MyText text="Điểm chờ là gì?" style={{ lineHeight: 24, color: '#0057BE' }} />
        </kit.Tooltip>
      </Sample>
      <Sample kit={kit} name="VirtualKeyboard" isWide>
        <View style={{ gap: 16, paddingVertical: 24, backgroundColor: '#ffffff' }}>
          <kit.MyText text={number || ' '} addSize={14} style={{ textAlign: 'center' }} />
          <kit.VirtualKeyboard onChange={setNumber} />
        </View>
      </Sample>
    </Page>
  )
}
