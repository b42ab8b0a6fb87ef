import { settings } from '@/platform/settings'

const GENERAL_TERMS = `
Thể lệ này được xây dựng trên cơ sở chương trình tích điểm và sử dụng điểm, nhằm bảo vệ quyền lợi của khách hàng tại Norbavia và các công ty liên kết.
Việc tham gia chương trình chịu sự điều chỉnh của thể lệ này và khách hàng có trách nhiệm đọc kỹ thể lệ trước khi tham gia. Mọi thắc mắc xin liên hệ tổng đài ${settings.HOTLINE} hoặc gửi thư đến ${settings.SUPPORT_EMAIL}.
Khi tham gia chương trình, khách hàng được xem là đã đồng ý với thể lệ này. Thể lệ chỉ được thay thế hoặc sửa đổi bằng văn bản của Norbavia.`

/** The language that the app runs in, and the only complete one. */
export const vi = {
  branchName: 'Zelvano',
  'header.title': 'Đăng nhập',
  'welcome.header': 'Vudiver KRV\nkính chào quý khách',
  'welcome.condition': 'Bằng việc sử dụng ứng dụng, bạn đã đồng ý với',
  'welcome.condition_1': ' Điều khoản & điều kiện',
  'welcome.condition_2': 'Chính sách xử lý dữ liệu cá nhân ',
  'welcome.condition_3': 'của Zelvano',
  'welcome.button_agree': 'BẮT ĐẦU SỬ DỤNG',
  chosse_language: 'Chọn ngôn ngữ',
  cambodia: 'Cambodia',
  english: 'English',
  vietnam: 'Tiếng Việt',
  'login.placeholder_telephone': 'Anh/ chị nhập số điện thoại tại đây',
  'login.content_popup_confirm': 'Vui lòng xem lại số điện thoại:\n',
  'login.content_popup_confirm_1': ' có phải là số bạn vừa nhập không?',
  'login.btn_getOTP': 'Nhận mã OTP để đăng nhập',
  yes: 'Phải',
  no: 'Không phải',
  'otp.info_waiting_otp': 'Mã xác thực đã được gửi đến số ',
  'otp.info_waiting_otp_1': 'Mã xác thực còn hiệu lực trong ',
  'otp.btn_resend_otp': 'Gửi lại mã xác thực',
  'otp.support_telephone': 'Cần giúp đỡ xin gọi \n',
  'otp.success_create_acc_otp': 'Bạn đã tạo tài khoản thành công!',
  'otp.provide_information_acc': 'Vui lòng cung cấp thêm thông tin',
  'password.header_createPass': 'vui lòng tạo mật khẩu đăng nhập bên dưới',
  'password.header_ruleCreatePass': 'Mật khẩu có ít nhất 8 ký tự, bao gồm chữ cái và số',
  'password.header_changePass': 'vui lòng nhập mật khẩu mới bên dưới',
  'password.placeholder_oldPassword': 'Nhập mật khẩu hiện tại',
  'password.placeholder_password': 'Nhập mật khẩu mới',
  'password.placeholder_password_confirm': 'Nhập lại mật khẩu mới',
  callcenter_phone: settings.CALL_CENTER,
  male: 'Anh',
  female: 'Chị',
  name: 'Danh xưng',
  'fetchAPI.error_time_out':
    'Xin lỗi, thời gian phản hồi từ hệ thống chậm.\nVui lòng kiểm tra lại mạng di động, WIFI hoặc liên hệ bên hệ thống.',
  'fetchAPI.error_connect':
    'Xin lỗi, ứng dụng không thể kết nối hệ thống.\nVui lòng kiểm tra lại dữ liệu di động hoặc WIFI.',
  'fetchAPI.error_server': 'Hệ thống đang bảo trì hoặc đang mất kết nối.\nVui lòng thử lại sau ít phút!',
  'fetchAPI.no_connected': 'Vui lòng kiểm tra lại mạng di động hoặc WIFI.',
  'fetchAPI.error_get_data': 'Ứng dụng không thể lấy dữ liệu từ hệ thống.\nVui lòng thử lại sau ít phút!',
  'fetchAPI.error_time_out_withConnected':
    'Xin lỗi, thời gian phản hồi từ hệ thống chậm.\nVui lòng thử lại sau ít phút!',
  'fetchAPI.error_time_out_withConnectedCellular':
    'Xin lỗi ứng dụng không thể kết nối mạng.\nVui lòng kiểm tra lại dữ liệu di động!',
  'fetchAPI.error_time_out_withConnectedWifi':
    'Xin lỗi ứng dụng không thể kết nối mạng.\nVui lòng kiểm tra lại WIFI!',
  'rules.title_sec3': 'Các điều khoản và điều kiện',
  'rules.content_sec3': GENERAL_TERMS,
}
