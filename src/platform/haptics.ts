import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  performAndroidHapticsAsync,
} from "expo-haptics";

// Some phones have no haptics.
const quietly = (feedback: Promise<void>) => void feedback.catch(() => undefined);

/** The click of Android's own keys: cheap motors know one strength, at which a light impact buzzes. */
export const lightTap = () => quietly(performAndroidHapticsAsync(AndroidHaptics.Virtual_Key));
export const mediumTap = () => quietly(impactAsync(ImpactFeedbackStyle.Medium));
export const heavyTap = () => quietly(impactAsync(ImpactFeedbackStyle.Heavy));
export const successTap = () => quietly(notificationAsync(NotificationFeedbackType.Success));
export const warningTap = () => quietly(notificationAsync(NotificationFeedbackType.Warning));
