import { StyleSheet, View } from 'react-native'
import { ScreenFrame } from '@/components/containers/ScreenFrame'
import { ButtonLogout } from '@/components/headers/ButtonLogout'
import { HeaderMenu } from '@/components/headers/HeaderMenu'
import { ElementResult } from '@/components/states/ElementResult'
import { service } from '@/foundation/services'
import { Colors } from '@/foundation/theme/colors'

const LOGOUT = { icon: 'ic_logout', title: 'Thoát tài khoản' }

/** The tab of the account. Its menu is still to come; the way out is here already. */
export function Account() {
  return (
    <ScreenFrame gap={12} color={Colors.WHITE} header={<HeaderMenu nameTitle="Tài khoản" />}>
      <View style={styles.body}>
        <ElementResult
          props={{
            nameImage: 'ic_empty',
            content: 'Sắp ra mắt',
            descriptionEmpty: 'Thông tin tài khoản sẽ có tại đây.',
            hideButtonRetry: true,
          }}
        />
      </View>
      <ButtonLogout item={LOGOUT} onPressLogout={() => service('showPopUpWarningLogout')()} />
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ body: { flex: 1, justifyContent: 'center' } })
