import { vi } from './vi'

const {
  'welcome.condition': _condition,
  'welcome.condition_1': _condition1,
  'welcome.condition_2': _condition2,
  'welcome.condition_3': _condition3,
  ...shared
} = vi

const VOUCHER_GUIDE =
  'Khi thanh toán, khách hàng cung cấp mã Phiếu điểm cho nhân viên bán hàng. Vui lòng giữ bí mật mã thanh toán của Phiếu điểm trong quá trình sử dụng hoặc khi tặng lại cho người thân, bạn bè.'
const VOUCHER_TERMS =
  'Mỗi Phiếu điểm chỉ được sử dụng một lần. Phần giá trị chưa dùng hết không được hoàn lại. Khách hàng có thể dùng nhiều Phiếu điểm trong cùng một lần thanh toán.'

/** Most texts of signing in and of errors are Vietnamese here too. */
export const en = {
  ...shared,
  'header.titlea': 'Login',
  'welcome.header': 'Vudiver KRV\nwelcome',
  'welcome.codition': 'By using the app, you are agreeing to\n',
  'welcome.codition_1': ' terms and conditions ',
  'welcome.codition_2': 'of KRV',
  'welcome.button_agree': 'I agree',
  chosse_language: 'Select language',
  'login.placeholder_telephone': 'Nhập số điện thoại của bạn ở đây',
  'otp.info_waiting_otp': 'Mã OTP đã được gửi đến số ',
  'otp.info_waiting_otp_1': 'Mã OTP còn hiệu lực trong ',
  'password.header_createPass': 'Vui lòng tạo mật khẩu đăng nhập của bạn',
  'password.header_changePass': 'Vui lòng nhập mật khẩu mới của bạn',
  name: 'Danh xưng:',
  'fetchAPI.error_server': 'Hệ thống đang bảo trì hoặc đang mất kết nối.\nVui lòng thử lại sau!',
  'fetchAPI.error_get_data': 'Ứng dụng không thể lấy dữ liệu từ hệ thống.\nVui lòng thử lại sau!',
  'fetchAPI.error_time_out_withConnected':
    'Xin lỗi, thời gian phản hồi từ hệ thống chậm.\nVui lòng thử lại sau!',
  'rules.title_sec1': 'Hướng dẫn sử dụng Phiếu điểm',
  'rules.content_sec1': VOUCHER_GUIDE,
  'rules.title_sec2': 'Điều khoản và điều kiện',
  'rules.content_sec2': VOUCHER_TERMS,
}
