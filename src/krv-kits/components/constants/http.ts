export {
  ACCEPT,
  AUTHORIZATION,
  CONTENT_TYPE,
  CONTENT_TYPE_FORM,
  CONTENT_TYPE_JSON,
  DELETE,
  GET,
  HEADER,
  LANGUAGE,
  POST,
  PUT,
  STATUS_CODE,
  STATUS_CODE_EXPRIED,
  STATUS_CODE_FAILED_NETWORK,
  STATUS_CODE_FAILED_UPLOAD,
  STATUS_CODE_INVAILD_TOKEN,
  STATUS_CODE_INVALID_TOKEN,
  STATUS_CODE_MOBLIE_NETWORK,
  STATUS_CODE_NETWORK,
  STATUS_CODE_NETWORK_404,
  STATUS_CODE_NETWORK_408,
  STATUS_CODE_SEVER_ERROR,
  STATUS_CODE_SUCCESS_200,
  STATUS_CODE_SUCCESS_300,
  STATUS_CODE_SUCCESS_WITH_ABORT,
  STATUS_CODE_SUCCESS_WITH_ERROR,
  STATUS_CODE_TIMEOUT,
  STATUS_CODE_UNKNOW,
  X_AJAX_CALL,
} from '@/network/errors'

/** In ms. The same in every build, unlike the app's own time-out. */
export const TIME_OUT = 10_000

export const DEVICE_TOKEN = 'deviceToken'

export const fetchAPI = {
  error_time_out:
    'Xin lỗi, không có phản hồi từ hệ thống. Vui lòng kiểm tra lại mạng di động, wifi hoặc liên hệ bên hệ thống.',
  error_connect: 'Không thể kết nối. Vui lòng kiểm tra lại dữ liệu di động hoặc wifi.',
  error_server: 'Sever đang bảo trì hoặc đang mất kết nối. Vui lòng thử lại sau!',
  error_get_data: 'Không thể lấy dữ liệu từ hệ thống!',
} as const
