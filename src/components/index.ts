/**
 * The component library as feature modules receive it, whole. They look members up by these names, so none may change.
 * The app's own code imports single modules: this file brings all of them along.
 */
export { FlatList as OptimizedFlatList, View as FlatListItem } from 'react-native'
export { HEADER_HEIGHT, HEIGHT_TABBAR } from '@/foundation/constants/metrics'
export { toast } from '@/foundation/overlays/toast'

export { RenderAttchment } from './attachments/RenderAttchment'

export { BottomActionButton, ButtonBack, ButtonWithKeyBoard, VudiverButton } from './buttons'
export { Button } from './buttons/Button'
export { CloseButton, CloseButtonNew } from './buttons/CloseButton'
export { TouchableDebounce } from './buttons/TouchableDebounce'

export { PieChart } from './charts/PieChart'

export { ChatInput } from './chatInput/ChatInput'
export { ChatItemBase } from './chatInput/ChatItemBase'
export { GalleryCameraInput } from './chatInput/GalleryCameraInput'
export { ENUM_STATUS_ITEM_CHAT, OBJECT_ITEM_CHAT } from './chatInput/sentItem'
export { TagList } from './chatInput/TagList'
export { getItemIcon } from './chatInput/topicIcons'

export { BaseCheckBox, BaseCheckBoxv2 } from './check/BaseCheckBox'
export { MultiRadio } from './check/MultiRadio'
export { RadioGroup } from './check/RadioGroup'
export { Switch } from './check/Switch'

export { Barcode } from './codes/Barcode'

export { NewBaseWrapperContainer } from './containers/NewBaseWrapperContainer'
export { NewWrapperContainer } from './containers/NewWrapperContainer'
export { WrapperContainerBase } from './containers/WrapperContainerBase'
export { WrapperContainerBaseNotify } from './containers/WrapperContainerBaseNotify'
export { WrapperContainerBaseReward } from './containers/WrapperContainerBaseReward'
export { WrapperContainerChat } from './containers/WrapperContainerChat'
export { WrapperContainerHistoryFinance } from './containers/WrapperContainerHistoryFinance'
export { WrapperContainerHome } from './containers/WrapperContainerHome'
export { WrapperContainerInset } from './containers/WrapperContainerInset'
export { WrapperContainerLogin } from './containers/WrapperContainerLogin'
export { WrapperContainerProfile } from './containers/WrapperContainerProfile'
export { WrapperContainerTab } from './containers/WrapperContainerTab'
export { WrapperContainerTitle } from './containers/WrapperContainerTitle'
export { WrapperKeyboardAwareScrollView } from './containers/WrapperKeyboardAwareScrollView'
export { WrapperKeyboardCustom } from './containers/WrapperKeyboardCustom'

export { BaseAnimatedView } from './dialogs/BaseAnimatedView'
export { BaseModal } from './dialogs/BaseModal'
export { BlockUI } from './dialogs/BlockUI'
export { CustomAlert } from './dialogs/CustomAlert'
export { MyAlert } from './dialogs/MyAlert'
export { PopUpCountry } from './dialogs/PopUpCountry'
export { PopUpModal } from './dialogs/PopUpModal'
export { PopupHeaderImage } from './dialogs/PopupHeaderImage'
export { PopupResult } from './dialogs/PopupResult'
export { PopupWarningRemoveCheque as PopUpConfirm } from './dialogs/PopupWarningRemoveCheque'
export { Tooltip } from './dialogs/Tooltip'
export { WrapperModal } from './dialogs/WrapperModal'

export { ModalBirthdayReward } from './documents/ModalBirthdayReward'
export { ModalDetailSO } from './documents/ModalDetailSO'
export { ModalPrivacy } from './documents/ModalPrivacy'

export { ModalFilter } from './filters/ModalFilter'

export { Icon } from './forModules/Icon'
export { ImageHeaderScrollView } from './forModules/ImageHeaderScrollView'
export { SelectDropdown } from './forModules/SelectDropdown'
export { ToastProvider } from './forModules/ToastProvider'

export { BackgroundFastImage } from './headers/BackgroundFastImage'
export { GradientText } from './headers/GradientText'
export { HeaderHistoryFinance } from './headers/HeaderHistoryFinance'
export { HeaderHome } from './headers/HeaderHome'
export { HeaderHomeBack } from './headers/HeaderHomeBack'
export { HeaderLogin } from './headers/HeaderLogin'
export { HeaderMenu } from './headers/HeaderMenu'
export { HeaderNew } from './headers/HeaderNew'
export { HeaderProfile } from './headers/HeaderProfile'

export { Input } from './inputs/Input'
export { LoginInput } from './inputs/LoginInput'
export { MyTextInput } from './inputs/MyTextInput'
export { OtpFieldInput } from './inputs/OtpFieldInput'
export { OtpUnderlineInput } from './inputs/OtpUnderlineInput'
export { PasswordInput } from './inputs/PasswordInput'

export { Avatar } from './media/Avatar'
export { CameraRollPicker } from './media/CameraRollPicker'
export { FlatListImageChoose } from './media/FlatListImageChoose'
export { FlatListMedia } from './media/FlatListMedia'
export { FlatListMediaV2 } from './media/FlatListMediaV2'
export { ImgRiZu } from './media/ImgRiZu'
export { KImage, KImage as FImage } from './media/KImage'
export { LImage } from './media/LImage'
export { ListMediaOnline } from './media/ListMediaOnline'
export { ModalImagePicker } from './media/ModalImagePicker'
export { VideoThumbnail } from './media/VideoThumbnail'
export { VudiverMediaPickerArea } from './media/VudiverMediaPickerArea'
export { VideoViewer, ViewerMedias } from './media/viewers'

export { ModuleErrorView } from './modules/ModuleErrorView'
export { ModuleLoadingView } from './modules/ModuleLoadingView'
export { WrapperRepackContainer } from './modules/WrapperRepackContainer'

export { ModalLogger } from './requestLog/ModalLogger'

export {
  WrapperBottomSheet,
  WrapperBottomSheet as BaseBottomSheet,
  WrapperBottomSheet as BottomSheet,
} from './sheets/WrapperBottomSheet'

export { BallIndicatorBase } from './states/BallIndicatorBase'
export { BaseView } from './states/BaseView'
export { BaseViewWithLoading } from './states/BaseViewWithLoading'
export { ElementResult } from './states/ElementResult'
export { InfoError } from './states/InfoError'
export { Skeleton } from './states/Skeleton'

export { Slide } from './tabs/Slide'

export { AnimateNumber } from './text/AnimateNumber'
export { MyText } from './text/MyText'
export { ShowMoreText } from './text/ShowMoreText'

export { CalendarCountDown } from './vouchers/CalendarCountDown'
export { DashedLine } from './vouchers/DashedLine'
export { HalfDashedLine } from './vouchers/HalfDashedLine'
export { SpecialOffer } from './vouchers/SpecialOffer'
export { Ticket } from './vouchers/Ticket'
