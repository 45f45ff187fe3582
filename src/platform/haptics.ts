import { ImpactFeedbackStyle, impactAsync } from "expo-haptics";

/** A light tap to be felt; nothing on a phone that can't. */
export const lightTap = () => void impactAsync(ImpactFeedbackStyle.Light).catch(() => undefined);
