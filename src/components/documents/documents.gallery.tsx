import { useState } from 'react'
import { View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { DynamicWebView } from '@/components/forModules/DynamicWebView'
import { ModalDetailSO } from '@/components/forModules/ModalDetailSO'
import type { GalleryExample } from '@/components/gallery/types'
import { PRIVACY_TYPE } from '@/foundation/constants/enum'
import { Colors } from '@/foundation/theme/colors'
import { settings } from '@/platform/settings'
import { ModalBirthdayReward } from './ModalBirthdayReward'
import { getUrlOrTitle, ModalPrivacy } from './ModalPrivacy'

const { LINK: _link, ...types } = PRIVACY_TYPE
const plain = { alignSelf: 'stretch', backgroundColor: Colors.PRIMARY } as const

function Documents() {
  const [type, setType] = useState<number>(PRIVACY_TYPE.PRIVACY)
  const [isOpen, setOpen] = useState(false)
  return (
    <View style={{ gap: 8 }}>
      {Object.values(types).map((value) => (
        <Button
          key={value}
          style={plain}
          onPress={() => {
            setType(value)
            setOpen(true)
          }}
        >
          {getUrlOrTitle(value).title.replace('\n', ' ')}
        </Button>
      ))}
      <ModalPrivacy typePrivacy={type} showModalRules={isOpen} onPressDismiss={() => setOpen(false)} />
    </View>
  )
}

function Links() {
  const [link, setLink] = useState('')
  return (
    <View style={{ gap: 8 }}>
      <Button style={plain} onPress={() => setLink(`${settings.STATIC_HOST}/pages/khao-sat-bao-hanh.html`)}>
        Trang web
      </Button>
      <Button style={plain} onPress={() => setLink('javascript:alert(1)')}>
        Liên kết hỏng
      </Button>
      <ModalDetailSO
        showModalRules={link !== ''}
        deepLink={link}
        headerName="Khảo sát bảo hành"
        onPressDimiss={() => setLink('')}
      />
    </View>
  )
}

const program = {
  intension:
    '<h3>Chúc mừng sinh nhật!</h3><p>Trong tháng sinh nhật, khách hàng được chọn một phần quà tại cửa hàng.</p>',
  functionDetail: [{ functionType: '', buttonName: 'CHỌN QUÀ SINH NHẬT' }],
}

function Reward() {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Button style={plain} onPress={() => setOpen(true)}>
        Quà sinh nhật
      </Button>
      <ModalBirthdayReward
        data={program}
        showModalDetail={isOpen}
        headerName="CHÚC MỪNG SINH NHẬT"
        onPressDimiss={() => setOpen(false)}
        navigation={{ navigate: () => {} }}
      />
    </>
  )
}

const page = `<p>Trang này tự báo chiều cao của mình.</p>
<script>ReactNativeWebView.postMessage(String(document.documentElement.offsetHeight + 16))</script>`

export default [
  { name: 'ModalPrivacy', Example: Documents },
  { name: 'ModalDetailSO', Example: Links },
  { name: 'ModalBirthdayReward', Example: Reward },
  { name: 'DynamicWebView', isWide: true, Example: () => <DynamicWebView source={{ html: page }} /> },
] satisfies GalleryExample[]
