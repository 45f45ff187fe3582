import type { Map as LibraryMap, Marker } from "maplibre-gl";
import "maplibre-gl/dist/maplibre-gl.css";
import {
  createContext,
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import { createPortal } from "react-dom";
import { Pressable, View } from "react-native";
import { isAtDesk } from "./atDesk";
import { durationOf, fitPadding, type MapPinProps, type MapViewProps, zoomRange } from "./mapParts";

type Drawn = { map: LibraryMap; Marker: typeof Marker };

/** Several pages have a map, and what they share would otherwise go into the browser's first load. */
const loadLibrary = () => import("maplibre-gl");

const DrawnMap = createContext<Drawn | null>(null);

/** An interactive vector map. */
export function MapView(props: MapViewProps) {
  const { ref, label, children } = props;
  const box = useRef<HTMLDivElement>(null);
  const [drawn, setDrawn] = useState<Drawn | null>(null);

  const draw = useEffectEvent((library: typeof import("maplibre-gl"), container: HTMLElement) => {
    const { mapStyle, start, onPress } = props;
    const map = new library.Map({
      container,
      style: mapStyle,
      ...start,
      ...zoomRange,
      fitBoundsOptions: { padding: fitPadding() },
      attributionControl: false,
      // Without a graphics card, drawing each pixel of a sharp screen takes three times as long.
      pixelRatio: 1,
      dragRotate: false,
      touchPitch: false,
      // A map on which a tap places something lies in a form, which the wheel scrolls. With Ctrl it zooms.
      scrollZoom: !onPress || isAtDesk,
      cooperativeGestures: !!onPress && isAtDesk,
      locale: { "Map.Title": label },
    });
    map.touchZoomRotate.disableRotation();
    map.keyboard.disableRotation();
    return map;
  });
  const tellLoaded = useEffectEvent(() => props.onLoad());
  const tellFailure = useEffectEvent(() => props.onFailure());
  const tellPress = useEffectEvent((longitude: number, latitude: number) =>
    props.onPress?.([longitude, latitude]),
  );
  const tellMove = useEffectEvent((map: LibraryMap) => {
    const [[west, south], [east, north]] = map.getBounds().toArray();
    props.onMove?.({
      center: map.getCenter().toArray(),
      zoom: map.getZoom(),
      bearing: map.getBearing(),
      pitch: map.getPitch(),
      bounds: [west, south, east, north],
    });
  });

  useEffect(() => {
    let map: LibraryMap | undefined;
    let isGone = false;
    async function open() {
      const library = await loadLibrary();
      if (isGone || !box.current) return;
      const made = draw(library, box.current);
      map = made;
      let hasStyle = false;
      made.once("style.load", () => {
        hasStyle = true;
      });
      made.once("load", () => tellLoaded());
      // Later errors tell of single tiles.
      made.on("error", () => hasStyle || tellFailure());
      made.on("moveend", () => tellMove(made));
      made.on("click", ({ lngLat }) => tellPress(lngLat.lng, lngLat.lat));
      setDrawn({ map: made, Marker: library.Marker });
    }
    open().catch(() => isGone || tellFailure());
    return () => {
      isGone = true;
      map?.remove();
    };
  }, []);

  useImperativeHandle(ref, () => ({
    moveTo(target) {
      const map = drawn?.map;
      const duration = durationOf(target);
      // While another page covered it, it had no size.
      map?.resize();
      if ("center" in target) map?.easeTo({ ...target, duration });
      else map?.fitBounds(target.bounds, { padding: fitPadding(), duration, linear: true });
    },
  }));

  return (
    <>
      {/* Its pins lie above each other, but below whatever lies over the map. */}
      <div ref={box} style={{ position: "absolute", inset: 0, zIndex: 0 }} />
      {drawn && <DrawnMap value={drawn}>{children}</DrawnMap>}
    </>
  );
}

export function MapPin(props: MapPinProps) {
  const { position, label, hint, isSelected, level = 0, onPress, children } = props;
  const [longitude, latitude] = position;
  const drawn = use(DrawnMap);
  const [element] = useState(makeElement);
  useEffect(() => {
    if (!drawn) return;
    const marker = new drawn.Marker({ element, anchor: "bottom" });
    marker.setLngLat([longitude, latitude]).addTo(drawn.map);
    return () => void marker.remove();
  }, [drawn, element, longitude, latitude]);
  useEffect(() => raise(element, level), [element, level]);
  const name = hint ? `${label}, ${hint}` : label;
  return createPortal(
    onPress ? (
      <Pressable role="button" aria-label={name} aria-pressed={isSelected} onPress={onPress}>
        {children}
      </Pressable>
    ) : (
      <View role="img" aria-label={name}>
        {children}
      </View>
    ),
    element,
  );
}

function raise(element: HTMLElement, level: number) {
  element.style.zIndex = String(level);
}

function makeElement() {
  const element = document.createElement("div");
  // Or the library makes it a button of its own.
  element.role = "none";
  element.ariaLabel = "";
  // Or it goes on to the map.
  element.addEventListener("click", (event) => event.stopPropagation());
  return element;
}
