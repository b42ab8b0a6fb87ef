import { getInfoUser } from '@/foundation/utils/customer'
import { isString } from '@/foundation/utils/validate'
import { TXT_ERROR_SYSTEM } from '@/network/errorTexts'
import type { ElementResultProps } from './ElementResult'

export const RELOAD = 'Tải lại trang'

/** What stands in place of something that could not be loaded. Without a reason the text blames the service. */
export const loadFailure = (isNetwork: boolean, reason?: unknown) =>
  ({
    nameImage: isNetwork ? 'ic_network' : 'ic_fail',
    content: 'Gián đoạn khi tải dữ liệu',
    descriptionEmpty: (isString(reason) && reason) || TXT_ERROR_SYSTEM(getInfoUser().gender),
    nameButton: RELOAD,
  }) satisfies ElementResultProps
