import { Dimensions } from "react-native";

/** Longitude first, as both map libraries want it. */
export type MapPosition = [longitude: number, latitude: number];
export type MapBounds = [west: number, south: number, east: number, north: number];

/** Where the camera looks: at a point, or at everything within some bounds. */
export type MapTarget = { center: MapPosition; zoom: number } | { bounds: MapBounds };

/** What a map shows. */
export type MapSight = {
  center: MapPosition;
  zoom: number;
  bearing: number;
  pitch: number;
  bounds: MapBounds;
};

export type MapHandle = { moveTo: (target: MapTarget) => void };

export type MapViewProps = {
  ref?: React.Ref<MapHandle>;
  /** The address of a vector style. */
  mapStyle: string;
  /** Where the camera is when the map appears. */
  start: MapTarget;
  /** What a screen reader calls it. */
  label: string;
  /** Of the library's own controls. */
  tint: string;
  /** `MapPin`s. */
  children?: React.ReactNode;
  onLoad: () => void;
  onFailure: () => void;
  /** After each move. */
  onMove?: (sight: MapSight) => void;
  /** A tap or a long press beside the pins. */
  onPress?: (position: MapPosition) => void;
};

export type MapPinProps = {
  /** Below the middle of the lower edge. */
  position: MapPosition;
  label: string;
  hint?: string;
  isSelected?: boolean;
  /** Of pins that overlap, the highest is seen and pressed. */
  level?: number;
  onPress?: () => void;
  /** Only drawn: all touches are the pin's. What hangs outside of its box takes none. */
  children: React.ReactNode;
};

export const zoomRange = { minZoom: 1, maxZoom: 18 };

/** In the height of a phone held sideways, less fits over a map. */
export const lowWindow = 500;

/** Room around fitted bounds, for the pins themselves and for what lies over the map. */
export const fitPadding = () =>
  Dimensions.get("window").height < lowWindow
    ? { top: 140, right: 44, bottom: 48, left: 44 }
    : { top: 184, right: 44, bottom: 104, left: 44 };

/** In ms. */
export const durationOf = (target: MapTarget) => ("bounds" in target ? 550 : 450);
