import { MyText } from '@/components/text/MyText'

/** Feature modules look for it by name; no screen has a use for it yet. */
export const PieChart = () => <MyText text="Biểu đồ đang chờ được vẽ lại bằng thư viện biểu đồ" />
