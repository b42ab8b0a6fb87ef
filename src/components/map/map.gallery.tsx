import type { GeoJSON } from 'geojson'
import { useState } from 'react'
import { View } from 'react-native'
import type { GalleryExample } from '@/components/gallery/types'
import { API_CONST } from '@/foundation/constants/api'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import type { Place, ShapeLayer } from '@/platform/map/types'
import { WithMap } from './WithMap'

const HOME: Place = [106.68896, 10.76848]
const CORNER = [106.686, 10.7656]

const LINE: GeoJSON = {
  type: 'Feature',
  properties: {},
  geometry: { type: 'LineString', coordinates: [[...HOME], CORNER] },
}
const LAYERS: ShapeLayer[] = [{ type: 'line', paint: { 'line-color': Colors.BLUE_400, 'line-width': 5 } }]

function Pinboard() {
  const [pin, setPin] = useState(HOME)
  return (
    <View style={{ height: 480 }}>
      <WithMap>
        {({ MapView, MapMarker, MapShape }, fail) => (
          <MapView look={API_CONST.URL_STYLE_JSON} center={HOME} zoom={15} onPress={setPin} onFail={fail}>
            <MapShape id="line" data={LINE} layers={LAYERS} />
            <MapMarker place={pin} anchor="bottom" label="Ghim">
              <Picture name="pin" size={44} />
            </MapMarker>
          </MapView>
        )}
      </WithMap>
    </View>
  )
}

export default [
  { name: 'WithMap: a line, and a pin where the map is pressed', Example: Pinboard, isWide: true },
] satisfies GalleryExample[]
