import type { ScreenProps } from '@/features/navigation'
import { change_code } from '@/features/signIn/requests/password'
import { useAppDispatch } from '@/features/store'
import { translate } from '@/foundation/i18n'
import { PasswordPage } from '../parts/PasswordPage'
import { checkChange } from '../passwords'

/** For accounts that have a password. */
export function ChangePasswordProfile(props: ScreenProps<'ChangePasswordProfile'>) {
  const dispatch = useAppDispatch()
  return (
    <PasswordPage
      {...props}
      title="Đổi mật khẩu"
      deed="đổi mật khẩu"
      fields={[
        { name: 'oldCode', title: 'Mật khẩu cũ', placeholder: 'Nhập mật khẩu cũ' },
        { name: 'code', title: 'Mật khẩu mới', placeholder: translate('password.placeholder_password') },
        {
          name: 'confirmCode',
          title: 'Xác nhận mật khẩu mới',
          placeholder: translate('password.placeholder_password_confirm'),
        },
      ]}
      check={checkChange}
      save={({ code, oldCode }) => dispatch(change_code(code, oldCode))}
    />
  )
}
