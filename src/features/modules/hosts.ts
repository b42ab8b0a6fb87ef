/** The screens whose content is a downloaded feature module, and what of the app each module is given. */
import type { ModulesApp } from '@/foundation/constants/moduleApps'
import type { ModuleRoutes } from './routes'

type Host = {
  feature: (typeof ModulesApp)[number]['featureName']
  /** The name under which the module exposes its first view. */
  entry: string
  title: string
  /** The module finds a stack navigator of its own under this name. */
  stack: string
  /** Parts of the app by the names that the modules know; where they come from stands in `objects.ts`. */
  objects: readonly string[]
}

const SCREEN = ['SafeAreaProvider', 'withPerformance', 'WrapperContainerTab'] as const
const CALLS = ['queries', 'mutations', 'graphqlBase'] as const
const HOTLINE = ['TechHelpCallButton', 'HOTLINE_LIST_NAME'] as const
const CUSTOMER = ['userInfo', 'notificationData'] as const

/** What gift wallet and feedback have in common. */
const WALLET = [
  ...SCREEN,
  ...CALLS,
  ...HOTLINE,
  ...CUSTOMER,
  'ItemGuarantee',
  'constants',
  'Colors',
  'Mixins',
  'Typography',
  'helper',
  'usePrevious',
  'date',
  'GradientText',
  'DashedLine',
  'MyText',
  'NewBaseWrapperContainer',
  'Skeleton',
  'Barcode',
] as const

/** What feedback and warranty have in common: pictures, films, and forms for them. */
const MEDIA = [
  'KImage',
  'Avatar',
  'VideoViewer',
  'PopupHeaderImage',
  'CloseButton',
  'BaseModal',
  'WrapperContainerBase',
  'getAccessApp',
  'ImgRiZu',
  'permission',
  'pickMultiple',
  'pickSingleWithCamera',
  'OBJECT_ITEM_CHAT',
  'WrapperKeyboardCustom',
  'FlatListMediaV2',
  'isConnected',
] as const

export const hosts = {
  ElectricityPayment: {
    feature: 'ElectricityPayment',
    entry: './Main',
    title: 'Thanh toán điện',
    stack: 'ElectricityStack',
    objects: [],
  },
  WaterPayment: {
    feature: 'WaterPayment',
    entry: './Main',
    title: 'Thanh toán nước',
    stack: 'WaterStack',
    objects: [],
  },
  PostPaidPayment: {
    feature: 'PostPaidPayment',
    entry: './Main',
    title: 'Thanh toán hoá đơn tài chính',
    stack: 'PostPaidStack',
    objects: [],
  },
  TestingModule: {
    feature: 'CultureKRV',
    entry: './CultureKRV',
    title: 'Văn hoá học tập',
    stack: 'Stack',
    objects: ['source'],
  },
  Suggestion: {
    feature: 'CustomerFeedback',
    entry: './CustomerFeedback',
    title: 'Góp ý, khiếu nại',
    stack: 'Stack',
    objects: [
      ...WALLET,
      ...MEDIA,
      'getAllMessageWithRoomName',
      'getLastChannelWithID',
      'generateID',
      'sendMessageImage',
      'sendMessageVideo',
      'VudiverButton',
      'ListMediaOnline',
      'VudiverMediaPickerArea',
      'loading',
      'uploadFile',
    ],
  },
  Guarantee: {
    feature: 'Guarantee',
    entry: './Guarantee',
    title: 'Bảo hành, bảo dưỡng',
    stack: 'Stack',
    objects: [
      ...SCREEN,
      ...CALLS,
      ...HOTLINE,
      ...CUSTOMER,
      ...MEDIA,
      'helper',
      'usePrevious',
      'date',
      'MyText',
      'track',
      'UploadFile',
      'TXT_ERROR_SYSTEM',
      'STATUS_CODE_UNKNOW',
      'STATUS_CODE',
      'VideoThumbnail',
      'ElementResult',
      'Button',
      'actionSuggesstionCreator',
      'AndroidBackHandler',
      'useAppReview',
      'detailData',
    ],
  },
  GiftScreen: {
    feature: 'MyGift',
    entry: './MyGiftZLV',
    title: 'Quà của tôi',
    stack: 'Stack',
    objects: [...WALLET, 'HomeChallenges', 'actionWowGiftCreator', 'actionChallengeCampaignCreator', 'track'],
  },
  MapScreen: {
    feature: 'NearbyStore',
    entry: './NearbyStore',
    title: 'Cửa hàng gần bạn',
    stack: 'Stack',
    objects: [
      'Animated',
      'AnimatedProps',
      'animations',
      'BottomSheet',
      'common',
      'components',
      'config',
      'Mapbox',
      'selectors',
      'stylesL',
      'userInfo',
    ],
  },
  GameModule: {
    feature: 'GameChristmas2024',
    entry: './Main',
    title: 'Game',
    stack: 'GameWorkspaceStack',
    objects: [
      ...SCREEN,
      ...CALLS,
      'constants',
      'Colors',
      'helper',
      'usePrevious',
      'MyText',
      'userInfo',
      'Skeleton',
      'WrapperContainerBase',
      'WheelCore',
    ],
  },
  TermsModule: {
    feature: 'Terms',
    entry: './Main',
    title: 'Điều khoản Zelvano',
    stack: 'TermsStack',
    objects: ['commom', 'components', 'styles', 'config'],
  },
} as const satisfies Record<keyof ModuleRoutes, Host>

export type HostName = keyof typeof hosts
export type ObjectName = (typeof hosts)[HostName]['objects'][number]
