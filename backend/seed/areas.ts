type Ward = { wardID: number; wardName: string }
type District = { districtID: number; districtName: string; wards: Ward[] }
export type Province = { provinceID: number; provinceName: string; districts: District[] }

const wards = (districtID: number, ...names: string[]): Ward[] =>
  names.map((wardName, index) => ({ wardID: districtID * 10 + index + 1, wardName }))

export const provinces: Province[] = [
  {
    provinceID: 3,
    provinceName: 'TP. Hồ Chí Minh',
    districts: [
      { districtID: 31, districtName: 'Quận 1', wards: wards(31, 'Phường Bến Thành', 'Phường Đa Kao') },
      { districtID: 32, districtName: 'Quận 3', wards: wards(32, 'Phường Võ Thị Sáu', 'Phường 12') },
    ],
  },
  {
    provinceID: 5,
    provinceName: 'Hà Nội',
    districts: [
      {
        districtID: 51,
        districtName: 'Quận Hoàn Kiếm',
        wards: wards(51, 'Phường Hàng Bài', 'Phường Tràng Tiền'),
      },
      { districtID: 52, districtName: 'Quận Ba Đình', wards: wards(52, 'Phường Điện Biên', 'Phường Kim Mã') },
    ],
  },
  {
    provinceID: 9,
    provinceName: 'Đà Nẵng',
    districts: [
      {
        districtID: 91,
        districtName: 'Quận Hải Châu',
        wards: wards(91, 'Phường Thạch Thang', 'Phường Hải Châu I'),
      },
    ],
  },
  {
    provinceID: 8,
    provinceName: 'Cần Thơ',
    districts: [
      { districtID: 81, districtName: 'Quận Ninh Kiều', wards: wards(81, 'Phường Tân An', 'Phường Cái Khế') },
    ],
  },
  {
    provinceID: 6,
    provinceName: 'Hải Phòng',
    districts: [
      {
        districtID: 61,
        districtName: 'Quận Hồng Bàng',
        wards: wards(61, 'Phường Minh Khai', 'Phường Phan Bội Châu'),
      },
    ],
  },
]
