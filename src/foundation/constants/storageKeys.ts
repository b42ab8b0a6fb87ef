import { settings } from '@/platform/settings'
import { names } from './names'

/** Keys of everything that the app keeps between runs. Some are unused today but belong to earlier versions. */
export const CONST_STORAGE = {
  ...names(
    // Records (see storage/records)
    'ACCESS_APP',
    'USER_INFO',
    'INFO_DEVICE',
    'APP_SETTINGS',
    'CP_PACKAGES',
    // Start-up
    'CURRENT_LANGUAGE',
    'ISFIRSTTIME',
    'IS_SEEN_WELCOME',
    'IS_ALLOW_NOTIFY',
    'IS_NEED_LOGINCODE',
    // Notifications
    'TOKEN_NOTIFICATION',
    'SUBTOKEN_NOTIFICATION',
    'SUBSCRIBER_NOTIFICATION',
    'SESSION_TOKEN_NOTIFICATION',
    'POPUP_REMIND_PUSH_NOTIFY',
    'IS_CHECK_SHOW_POPUP',
    // One-time codes and the identifier shown at the till
    'NUMBER_GET_OTP',
    'TIME_GET_OTP',
    'TIME_GET_OTP_IDENTIFIER',
    'CODE_GET_OTP_IDENTIFIER',
    'DATA_GET_OTP_IDENTIFIER',
    'INTERVALID_GET_OTP_IDENTIFIER',
    'TOKEN_TOTP',
    'FORCE_CODE_TOKEN',
    'DELTA_TIME',
    // Tour guide and hints
    'SET_TOUR_GUIDE',
    'IS_FIRST_TIME_SHOW_TOOLTIP',
    'AUTO_ACCEPT_POINT',
    // Passwords and biometrics
    'PASSWORD_TOKEN',
    'PASSWORD_TOKEN_DEVICE',
    'BIOMETRIC_PASSWORD',
    'BIOMETRIC_PHONE',
    'BIOMETRY_KEY',
    // Features
    'ID_ADDRESS_DEFAULT',
    'THUMNAILS',
    'LAST_TIME_UPDATE_APP_SETTING',
    // Keys of secure items, like KEY_SALT below
    'SUBCRIBER_USER',
    'AUTHEN_KEY',
    // Unused
    'TOKEN_ACCESS',
    'EXPIRES_IN',
    'CRENDENTIAL_STAGE',
    'DEVICE_TOKEN',
    'INIT_DATE_CACHE',
    'IS_REMMEMBER_LOGIN',
    'IDUSER',
    'SHOW_TUTORIAL_EARNPOINT',
    'VERSION_CODEPUSH',
    'CODE_TOKEN',
    'SWITCH_NOTIFI',
    'INTRO_REGISTER_FACE',
    'STOTP',
    'IS_SHOW_TOOLTIP_INTRO_DELETE',
    'ALREADY_SHOW_POPUP_REMIND_CONFIRM_RECEIVE_POINT_SETTING',
    'IS_ALLOW_NOTIFY_AFTER_CHANGE',
    'IS_SET_BIOMETRICS',
    'SyncStatusCodePush',
    'APN_TOKEN',
  ),
  KEY_SALT: 'SALT',
  /** Not keys but the values that every start writes to the secure items AUTHEN_KEY and KEY_SALT. */
  AUTHEN_KEY_VALUE: settings.AUTHEN_KEY_VALUE,
  VALUE_SALT: settings.VALUE_SALT,
} as const
