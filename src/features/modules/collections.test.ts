import { common } from './common'
import * as components from './components'
import { loadObjects } from './objects'

// The map needs what the test environment doesn't have.
jest.mock('@/platform/map', () => ({}))

/** The names that feature modules look for in each of the collections that they are given as a whole. */
const NAMES = {
  components: `
    MyText ShowMoreText GradientText Button ButtonBack ButtonWithKeyBoard BottomActionButton
    VudiverButton CloseButton CloseButtonNew TouchableDebounce Switch Input LoginInput MyTextInput
    PasswordInput OtpFieldInput OtpUnderlineInput RadioGroup MultiRadio BaseCheckBox BaseCheckBoxv2
    GalleryCameraInput ModalImagePicker VudiverMediaPickerArea RenderAttchment ChatInput TagList
    SelectDropdown CameraRollPicker WrapperContainerBase WrapperContainerBaseNotify
    WrapperContainerBaseReward WrapperContainerChat WrapperContainerHistoryFinance WrapperContainerHome
    WrapperContainerLogin WrapperContainerProfile WrapperContainerTab WrapperContainerTitle
    WrapperContainerInset NewBaseWrapperContainer NewWrapperContainer WrapperKeyboardAwareScrollView
    WrapperKeyboardCustom BaseView HEADER_HEIGHT HEIGHT_TABBAR HeaderMenu HeaderNew HeaderLogin
    HeaderHomeBack HeaderHistoryFinance BackgroundFastImage HeaderHome HeaderProfile
    BaseViewWithLoading ElementResult InfoError BallIndicatorBase BlockUI Skeleton
    WrapperRepackContainer ModuleLoadingView ModuleErrorView BaseModal BaseAnimatedView MyAlert
    CustomAlert PopUpConfirm PopUpCountry PopUpModal PopupResult PopupHeaderImage WrapperModal
    ModalPrivacy ModalAddress ModalCreateNewAddress ModalFilter ModalDetailSO ModalInitUser ModalLogger
    ModalBirthdayReward WrapperBottomSheet BaseBottomSheet BottomSheet Tooltip KImage FImage LImage
    Avatar Icon ImgRiZu ViewerMedias VideoViewer VideoThumbnail FlatListImageChoose FlatListMedia
    FlatListMediaV2 ListMediaOnline OptimizedFlatList FlatListItem ImageHeaderScrollView Barcode
    AnimateNumber ChartPoint ItemPoint PieChart Slide ChatItemBase ENUM_STATUS_ITEM_CHAT
    OBJECT_ITEM_CHAT Ticket SpecialOffer CalendarCountDown HalfDashedLine DashedLine`,
  common: `
    helper storage date debounce throttle withPerformance usePrevious useAppReview AndroidBackHandler
    downloadImage LoggerWSInfo LoggerWSWarning LoggerWSError LoggerMetric getTOTP getSTOTP getDeviceInfo
    logEventGA logEventCampaign logScreenView logEventBiometry logEventTotp analyticsEventNames
    biometry permission pickMultiple pickSingleWithCamera
    NotificationHandler NotifierService saveMessageinStorage getTokenNotification getBadgeApp setBadgeApp
    checkNotificationPermissionStatus setNotificationsHandler
    database WSService WSServiceNotify getAllMessageWithRoomName getLastChannelWithID getTopicWithRoomId
    getAllTopicInApp sendMessageImage sendMessageVideo unSentMessage updateMessageV2 insertDBCall
    generateID getRoomWithID getRoomWithJobCardID getAllRooms
    saveDBCall handleReceiveIncomingCall answerIncomingAudioCall declineIncomingAudioCall`,
  config: `
    client graphqlBase apiBase METHOD _UploadFile _UploadFileCRM setCustomError TXT_ERROR_SYSTEM TXT_SYNC_DATA
    formatErrorCdp formatErrorEarnPoint formatErrorOTP STATUS_CODE STATUS_CODE_UNKNOW TIME_OUT
    getStatusNetwork quickGetStatusNetwork checkTokenValidity autoRefreshToken`,
  selectors: 'createDeepEqualSelector getCustomerInformation getMapState',
  styles: 'Colors Mixins Spacing Typography',
}

test('feature modules find all that they look for', async () => {
  const given: object = { ...(await loadObjects('MapScreen')), ...(await loadObjects('TermsModule')) }
  const collections: Record<string, object> = { ...given, components, common }
  const missing = Object.entries(NAMES).flatMap(([name, members]) =>
    members
      .trim()
      .split(/\s+/)
      .filter((member) => Object(collections[name])[member] === undefined)
      .map((member) => `${name}.${member}`),
  )
  expect(missing).toEqual([])
})
