import {
  Camera,
  type CameraRef,
  Map as LibraryMap,
  Marker,
  type PressEvent,
} from "@maplibre/maplibre-react-native";
import { useImperativeHandle, useRef } from "react";
import { StyleSheet, View } from "react-native";
import {
  durationOf,
  fitPadding,
  type MapPinProps,
  type MapTarget,
  type MapViewProps,
  zoomRange,
} from "./mapParts";

const viewOf = (target: MapTarget) =>
  "bounds" in target ? { ...target, padding: fitPadding() } : { ...target, bearing: 0, pitch: 0 };

/** An interactive vector map. */
export function MapView(props: MapViewProps) {
  const { ref, mapStyle, start, label, tint, children, onLoad, onFailure, onMove, onPress } = props;
  const camera = useRef<CameraRef>(null);
  useImperativeHandle(ref, () => ({
    moveTo: (target) =>
      void camera.current?.setStop({
        ...viewOf(target),
        duration: durationOf(target),
        easing: "ease",
      }),
  }));
  const press =
    onPress && ((event: { nativeEvent: PressEvent }) => onPress(event.nativeEvent.lngLat));
  return (
    <LibraryMap
      style={StyleSheet.absoluteFill}
      mapStyle={mapStyle}
      accessibilityLabel={label}
      tintColor={tint}
      attribution={false}
      logo={false}
      compass
      compassPosition={{ top: 12, right: 12 }}
      // Not its default: only when told does the map keep a drag from the page that it lies in.
      dragPan
      touchRotate={false}
      touchPitch={false}
      onDidFinishLoadingMap={onLoad}
      onDidFailLoadingMap={onFailure}
      onRegionDidChange={onMove && ((event) => onMove(event.nativeEvent))}
      onPress={press}
      onLongPress={press}
    >
      <Camera ref={camera} initialViewState={viewOf(start)} {...zoomRange} />
      {children}
    </LibraryMap>
  );
}

export const MapPin = (props: MapPinProps) => {
  const { position, label, hint, isSelected, level = 0, onPress, children } = props;
  return (
    <Marker
      lngLat={position}
      anchor="bottom"
      // Of pins that overlap, the library presses the one mounted first. Unless they are static, the highest is the last.
      style={{ position: "static", zIndex: level }}
      onPress={(event) => {
        // Or it goes on to the map.
        event.stopPropagation();
        onPress?.();
      }}
    >
      {/* The marker itself is no view on the screen, so a screen reader finds only what is inside. */}
      <View
        accessible
        role={onPress ? "button" : "img"}
        aria-label={label}
        aria-selected={isSelected}
        accessibilityHint={hint}
        accessibilityActions={onPress && [{ name: "activate" }]}
        onAccessibilityAction={onPress}
      >
        {children}
      </View>
    </Marker>
  );
};
