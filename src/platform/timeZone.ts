import { getCalendars } from "expo-localization";

const present = () => getCalendars()[0]?.timeZone;

/** The phone's JavaScript reckons with the zone in which it has started for as long as it runs. */
const first = present();

export const isZoneNew = () => present() !== first;
