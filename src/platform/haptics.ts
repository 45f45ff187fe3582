import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
} from "expo-haptics";

// On a phone that can't be felt, nothing happens.
const quietly = (feedback: Promise<void>) => void feedback.catch(() => undefined);

export const lightTap = () => quietly(impactAsync(ImpactFeedbackStyle.Light));
export const mediumTap = () => quietly(impactAsync(ImpactFeedbackStyle.Medium));
/** The pattern for something that has worked out. */
export const successTap = () => quietly(notificationAsync(NotificationFeedbackType.Success));
