import * as components from './components'

/** What feature modules look for by name. */
const NAMES = `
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
  OBJECT_ITEM_CHAT Ticket SpecialOffer CalendarCountDown HalfDashedLine DashedLine
`
  .trim()
  .split(/\s+/)

test('feature modules find every component that they look for', () => {
  expect(NAMES.filter((name) => !(name in components))).toEqual([])
})
