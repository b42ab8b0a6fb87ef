/** The provinces, the districts of a province and the wards of a district, to choose an address from. */
import { call } from '@/features/request/call'
import { API_CONST } from '@/foundation/constants/api'
import { type CustomError, setCustomError } from '@/network/errors'
import { hasReadableText } from '@/network/errorTexts'
import { queries } from '@/network/graphql'
import { type District, districts, type Province, provinces, type Ward, wards } from '../state/addressReducer'

const NO_ANSWER = 'Không lấy được dữ liệu hệ thống vui lòng liên hệ với chúng tôi để được hỗ trợ'
const WRONG_ANSWER = 'Dữ liệu hệ thống trả sai thông tin'

type Answer<Area> = { error?: unknown; toastMessage?: string | null; locationAddress?: Area[] | null } | null

const fail = (errorReason: string) => setCustomError(undefined, '', errorReason)

function readAreas<Area>(answer: Answer<Area>): Area[] {
  if (!answer) throw fail(NO_ANSWER)
  if (answer.error) throw fail(answer.toastMessage ?? '')
  if (!Array.isArray(answer.locationAddress)) throw fail(WRONG_ANSWER)
  return answer.locationAddress
}

const textOr = (text: string) => (failure: CustomError) =>
  hasReadableText(failure) ? failure.errorReason : text

const uri = API_CONST.API_REQUEST_GRAPHQL_CDP

export const getProvince = () =>
  call({
    document: queries.getProvice,
    uri,
    read: readAreas<Province>,
    text: textOr('Không lấy được danh sách Tỉnh/Thành phố'),
    isBusy: ({ addressReducer }) => addressReducer.provinceState.isFetching,
    events: {
      start: provinces.start,
      succeed: (data: Province[]) => [provinces.update(data), provinces.stop()],
      fail: ({ errorReason }) => provinces.stop(false, errorReason),
    },
  })

export const getDistrict = (provinceID = -1) =>
  call({
    document: queries.getDistrict,
    variables: { provinceID },
    uri,
    read: readAreas<District>,
    text: textOr('Không lấy được danh sách Quận/Huyện'),
    events: {
      start: () => districts.start({ provinceID }),
      succeed: (data: District[]) => [districts.update(data), districts.stop()],
      fail: ({ errorReason }) => districts.stop(false, errorReason),
    },
  })

export const getWard = (provinceID = -1, districtID = -1) =>
  call({
    document: queries.getWard,
    variables: { provinceID, districtID },
    uri,
    read: readAreas<Ward>,
    text: textOr('Không lấy được danh sách Phường/Xã'),
    events: {
      start: () => wards.start({ provinceID, districtID }),
      succeed: (data: Ward[]) => [wards.update(data), wards.stop()],
      fail: ({ errorReason }) => wards.stop(false, errorReason),
    },
  })
