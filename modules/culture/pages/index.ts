import { Choices } from './Choices'
import { Codes } from './Codes'
import { Fields } from './Fields'
import { LeftOut } from './LeftOut'
import { Pictures } from './Pictures'
import { States } from './States'
import { Texts } from './Texts'
import { Windows } from './Windows'

/** The pages of the kit's living documentation, by title. */
export const pages = {
  Chữ: Texts,
  'Lựa chọn': Choices,
  'Ô nhập và nút': Fields,
  Ảnh: Pictures,
  'Mã vạch': Codes,
  'Trạng thái': States,
  'Cửa sổ': Windows,
  'Không có dữ liệu': LeftOut,
} as const
