import { useEffect, useState } from 'react'
import { BaseCheckBoxv2 } from '@/components/check/BaseCheckBox'
import { biometry } from '@/device/biometry'
import type { ScreenProps } from '@/features/navigation'
import { create_code } from '@/features/signIn/requests/password'
import { useAppDispatch } from '@/features/store'
import { translate } from '@/foundation/i18n'
import { getAccessApp } from '@/foundation/storage/records'
import { HIT_AREA } from '@/foundation/theme/shape'
import { PasswordPage } from '../parts/PasswordPage'
import { checkCreation } from '../passwords'

/** Whether this phone can sign the customer in by face or finger, and does so already. */
function useBiometry() {
  const [found, setFound] = useState({ isAvailable: false, isUsed: false })
  useEffect(() => {
    async function look() {
      const { available = false } = await biometry.isSensorAvailable()
      const isUsed = available && (await biometry.hasSensitiveCode(getAccessApp().key ?? ''))
      setFound({ isAvailable: available, isUsed })
    }
    look().catch(() => {})
  }, [])
  return found
}

/** For accounts that were signed in to by one-time code so far. */
export function CreatePasswordProfile(props: ScreenProps<'CreatePasswordProfile'>) {
  const dispatch = useAppDispatch()
  const { isAvailable, isUsed } = useBiometry()
  const [isWanted, setWanted] = useState(false)
  return (
    <PasswordPage
      {...props}
      title="Tạo mật khẩu"
      deed="tạo mật khẩu"
      fields={[
        { name: 'code', title: 'Mật khẩu', placeholder: translate('password.placeholder_password') },
        {
          name: 'confirmCode',
          title: 'Xác nhận mật khẩu',
          placeholder: translate('password.placeholder_password_confirm'),
        },
      ]}
      check={checkCreation}
      save={({ code }) => dispatch(create_code(code, isUsed || isWanted))}
    >
      {isAvailable && !isUsed ? (
        <BaseCheckBoxv2
          propsCheckbox={{
            value: isWanted,
            onValueChange: () => setWanted(!isWanted),
            nameIcon: 'ic_checked',
          }}
          styleCheckBox={{ size: 20, borderRadius: 4 }}
          propContent={{
            content: 'Bật xác thực Khuôn mặt/Vân tay cho lần đăng nhập sau',
            allowTextPress: true,
            numberOfLines: 2,
            style: { minHeight: HIT_AREA, paddingLeft: 12 },
          }}
        />
      ) : null}
    </PasswordPage>
  )
}
