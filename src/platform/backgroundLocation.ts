import {
  Accuracy,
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

type Circle = { identifier: string; latitude: number; longitude: number; radius: number };

type TaskReport<Data> = { data: Data | null; error: unknown };

/** Reports the phone's location to named tasks, even while it is locked or the app is closed. */
export const backgroundLocation = {
  isSupported: () => isAvailableAsync(),
  isAllowed: async () => (await getBackgroundPermissionsAsync()).granted,
  askPermission: async () => (await requestBackgroundPermissionsAsync()).granted,

  /** Call it at module load: the phone may start the app only for this task, without any screen. */
  defineTask: <Data>(task: string, run: (report: TaskReport<Data>) => Promise<void>) =>
    defineTask<Data | null>(task, run),
  isRunning: (task: string) => isTaskRegisteredAsync(task),
  /** Unlike the location library's method, this also works without the permission. */
  async stop(task: string) {
    if (await isTaskRegisteredAsync(task)) await unregisterTaskAsync(task);
  },

  /** Android shows the notice while the updates run. */
  startUpdates: (task: string, intervalMs: number, notice: { title: string; body: string }) =>
    startLocationUpdatesAsync(task, {
      accuracy: Accuracy.Balanced,
      timeInterval: intervalMs,
      distanceInterval: 0,
      deferredUpdatesInterval: intervalMs,
      deferredUpdatesDistance: 0,
      pausesUpdatesAutomatically: false,
      showsBackgroundLocationIndicator: true,
      foregroundService: {
        notificationTitle: notice.title,
        notificationBody: notice.body,
        killServiceOnDestroy: false,
      },
    }),
  /** Reports entering and leaving. Starting it again replaces the region. */
  startGeofence: (task: string, circle: Circle) =>
    startGeofencingAsync(task, [{ ...circle, notifyOnEnter: true, notifyOnExit: true }]),
};
