import {
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
} from "expo-haptics";

// Some phones have no haptics.
const quietly = (feedback: Promise<void>) => void feedback.catch(() => undefined);

export const lightTap = () => quietly(impactAsync(ImpactFeedbackStyle.Light));
export const mediumTap = () => quietly(impactAsync(ImpactFeedbackStyle.Medium));
export const heavyTap = () => quietly(impactAsync(ImpactFeedbackStyle.Heavy));
export const successTap = () => quietly(notificationAsync(NotificationFeedbackType.Success));
export const warningTap = () => quietly(notificationAsync(NotificationFeedbackType.Warning));
