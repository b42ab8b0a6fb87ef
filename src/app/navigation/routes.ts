import type { FunctionComponent } from 'react'

export type LoadScreen = () => Promise<FunctionComponent<never>>

export type Route = {
  name: string
  /** Loads the screen when it is first opened. A route without it opens the view for what is still to come. */
  load?: LoadScreen
  /** The back swipe is on unless told otherwise. */
  gestureEnabled?: false
  presentation?: 'modal'
  initialParams?: object
}

// The bundler leaves the page and all its examples out of other builds.
export const galleryRoutes: Route[] = __DEV__
  ? [
      {
        name: 'Gallery',
        load: async () => (await import('@/components/gallery/GalleryScreen')).GalleryScreen,
      },
    ]
  : []

/**
 * Every screen of the app, by the navigator that shows it. Only the navigators read this table: others navigate by
 * name, and so load no screen.
 */
export const routes = {
  splash: [{ name: 'Splash' }],

  signIn: [
    {
      name: 'Welcome',
      load: async () => (await import('../screens/Welcome')).Welcome,
      gestureEnabled: false,
    },
    { name: 'LoginStack', gestureEnabled: false },
    {
      name: 'SuccessOTP',
      load: async () => (await import('@/features/signIn/screens/ReFillUserInfo')).ReFillUserInfo,
      gestureEnabled: false,
    },
    {
      name: 'IntroducePassword',
      load: async () => (await import('@/features/signIn/screens/IntroducePassword')).IntroducePassword,
      gestureEnabled: false,
    },
    {
      name: 'CreatePassword',
      load: async () => (await import('@/features/signIn/screens/CreatePassword')).CreatePassword,
      gestureEnabled: false,
    },
  ],

  login: [
    {
      name: 'FirstLogin',
      load: async () => (await import('@/features/signIn/screens/FirstLogin')).FirstLogin,
      gestureEnabled: false,
    },
    {
      name: 'LoginWithProfile',
      load: async () => (await import('@/features/signIn/screens/LoginWithProfile')).LoginWithProfile,
      gestureEnabled: false,
    },
    {
      name: 'OTP',
      load: async () => (await import('@/features/signIn/screens/OTP')).OTP,
      gestureEnabled: false,
    },
    {
      name: 'WaitingVerifyCall',
      load: async () => (await import('@/features/signIn/screens/WaitingVerifyCall')).WaitingVerifyCall,
      gestureEnabled: false,
    },
  ],

  tabs: [
    { name: 'Home', load: async () => (await import('@/features/home/screens/Home')).Home },
    { name: 'History' },
    {
      name: 'EarnPointsOld',
      load: async () => (await import('@/features/points/screens/EarnPoints')).EarnPoints,
    },
    { name: 'Notification' },
    { name: 'Account', load: async () => (await import('@/features/account/screens/Account')).Account },
  ],

  main: [
    { name: 'Main' },
    { name: 'Call' },
    { name: 'TestingModule' },
    { name: 'Profile' },
    { name: 'ProfileCollectData' },
    { name: 'TrackOrder' },
    { name: 'AppSettings' },
    { name: 'ListEarnPoint' },
    {
      name: 'EarnPoints',
      gestureEnabled: false,
      load: async () => (await import('@/features/points/screens/EarnPoints')).EarnPoints,
    },
    { name: 'Guarantee' },
    { name: 'SurveyScreen' },
    { name: 'CompleteSurvey' },
    { name: 'HistoryTrackOrder' },
    { name: 'HistoryCareProduct' },
    { name: 'HistoryPoint' },
    { name: 'Notification' },
    { name: 'CameraScanBarCode' },
    { name: 'CleanSchedule' },
    { name: 'SelectedClean' },
    { name: 'DetailCareProduct' },
    { name: 'DetailTrackOrder' },
    { name: 'Suggestion', initialParams: { heightTabBar: 0, nameScreen: 'MainSuggestionComplaint' } },
    { name: 'CreatePasswordProfile' },
    { name: 'ChangePasswordProfile' },
    { name: 'Chat' },
    { name: 'MediaScreen' },
    { name: 'AddressStack', presentation: 'modal' },
    { name: 'QuickCameraScanBarCode' },
    { name: 'CameraFace' },
    { name: 'CameraFaceCircle' },
    { name: 'GiftScreen' },
    { name: 'GameModule' },
    { name: 'TermsModule' },
    { name: 'LinkAccount' },
    { name: 'DetailLinkAccount' },
    { name: 'MapScreen' },
    { name: 'InfoApp', load: async () => (await import('../screens/InfoApp')).InfoApp },
    { name: 'CreateCareProductSuccessPreview', gestureEnabled: false },
    { name: 'LuckyWheelGame' },
    { name: 'ChallengeCampaignDetail' },
    { name: 'CampaignRanking' },
    { name: 'HotlineCall' },
    { name: 'NotifyHotlineCall' },
    { name: 'ReviewProductInApp' },
    { name: 'ReviewProductInAppList' },
    { name: 'SubmitReview', gestureEnabled: false },
    { name: 'SubmitReviewList', gestureEnabled: false },
    { name: 'EBillWeb' },
    {
      name: 'ReFillUserInfo',
      load: async () => (await import('@/features/signIn/screens/ReFillUserInfo')).ReFillUserInfo,
      gestureEnabled: false,
    },
    { name: 'GreenBagsPLR' },
    { name: 'AccountDeletion' },
    { name: 'GetGift' },
    { name: 'MapCampaign', gestureEnabled: false },
    { name: 'SupportTicket', initialParams: { heightTabBar: 0, nameScreen: 'MainSupportTicket' } },
    { name: 'CreateSugChatComponent' },
    { name: 'DetailTicketChat' },
    { name: 'RewardUnit' },
    { name: 'HistoryCall' },
    { name: 'UtilitiesService' },
    { name: 'ElectricityPayment' },
    { name: 'WaterPayment' },
    { name: 'PostPaidPayment' },
    { name: 'OrderDetailsFinance' },
    { name: 'ChristmasWheelScreen' },
    { name: 'PhysicGiftOrder' },
    { name: 'HistoryFinance' },
    { name: 'DetailSO', load: async () => (await import('@/components/documents/DetailSO')).DetailSO },
    ...galleryRoutes,
  ],

  address: [{ name: 'AddressStackScreen' }, { name: 'PickerAddress', presentation: 'modal' }],
  addressScreens: [{ name: 'AddressScreen' }, { name: 'DetailsAddressScreen' }],

  /** While the call centre rings. */
  call: [{ name: 'CallCenterScreen' }],
} satisfies Record<string, readonly Route[]>

/** The first inner screen of the sign-in: who has signed in on this phone before is greeted by name. */
export const firstLoginRoute = (hasCustomerPhoneNumber: boolean | undefined) =>
  hasCustomerPhoneNumber ? 'LoginWithProfile' : 'FirstLogin'
