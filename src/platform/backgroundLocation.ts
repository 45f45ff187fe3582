import {
  getBackgroundPermissionsAsync,
  requestBackgroundPermissionsAsync,
  startGeofencingAsync,
  startLocationUpdatesAsync,
} from "expo-location";
import {
  defineTask,
  isAvailableAsync,
  isTaskRegisteredAsync,
  unregisterTaskAsync,
} from "expo-task-manager";
import { PermissionsAndroid } from "react-native";
import { phoneLocation } from "./location";
import { type Circle, regionAround, updateOptions } from "./locationTasks";

type TaskReport<Data> = { data: Data | null; error: unknown };

/** Reports the phone's location to named tasks, even while it is locked or the app is closed. */
export const backgroundLocation = {
  isSupported: () => isAvailableAsync(),
  /** The background's own permission doesn't tell how precise the location is. */
  isAllowed: async () =>
    (await getBackgroundPermissionsAsync()).granted && (await phoneLocation.isAllowed()),
  async askPermission() {
    if (!(await requestBackgroundPermissionsAsync()).granted) return false;
    // Since Android 13 the notice stays hidden without it. Whoever refuses is located all the same.
    await PermissionsAndroid.request("android.permission.POST_NOTIFICATIONS").catch(() => {});
    return true;
  },

  /** Call it at module load: the phone may start the app only for this task, without any screen. */
  defineTask: <Data>(task: string, run: (report: TaskReport<Data>) => Promise<void>) =>
    defineTask<Data | null>(task, run),
  isRunning: (task: string) => isTaskRegisteredAsync(task),
  /** Unlike the location library's method, this also works without the permission. */
  async stop(task: string) {
    if (await isTaskRegisteredAsync(task)) await unregisterTaskAsync(task);
  },

  startUpdates: (task: string, ...how: Parameters<typeof updateOptions>) =>
    startLocationUpdatesAsync(task, updateOptions(...how)),
  /** Reports entering and leaving. Starting it again replaces the region. */
  startGeofence: (task: string, circle: Circle) =>
    startGeofencingAsync(task, [regionAround(circle)]),
};
