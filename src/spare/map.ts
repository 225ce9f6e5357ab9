/*
 * Loads the AMap script by adding a tag to the page head; the promise gives the global `AMap`
 * object once the script has run, or rejects with the error event.
 */
import { settings } from '@/core/settings'

const plugins = ['Autocomplete', 'PlaceSearch', 'Scale', 'OverView', 'ToolBar', 'MapType', 'PolyEditor', 'CircleEditor', 'Geocoder', 'Geolocation']

/** The map service, once a screen needs it. */
export function loadMap() {
  return new Promise<any>((resolve, reject) => {
    const script = document.createElement('script')
    const query = new URLSearchParams({ v: '1.4.15', key: settings.mapServiceKey ?? '', plugin: plugins.map(name => `AMap.${name}`).join() })
    script.src = `https://webapi.amap.com/maps?${query}`
    script.onload = () => resolve((window as any).AMap)
    script.onerror = reject
    document.head.append(script)
  })
}
