import { Page, type PageProps, Sample } from './Sample'

/** Codes for scanners. */
export const Codes = ({ kit }: PageProps) => (
  <Page>
    <Sample kit={kit} name="BarCodeView">
      <kit.BarCodeView value="ZLV-2026-001" text="ZLV-2026-001" height={72} style={{ padding: 16 }} />
    </Sample>
    <Sample kit={kit} name="BarCodeView: maxWidth, lineColor">
      <kit.BarCodeView
        value="ZLV-2026-001-0018"
        maxWidth={260}
        height={56}
        lineColor="#002159"
        style={{ padding: 16 }}
      />
    </Sample>
    <Sample kit={kit} name="QRCodeView">
      <kit.QRCodeView value="https://zelvano.example/qua-tang/18" style={{ width: 160, height: 160 }} />
    </Sample>
  </Page>
)
