/*
 * Imitates the phone's background location for a preview in the browser. Starting a task only
 * writes its options under one key of local storage, from which `isRunning` reads, so tasks still
 * count as running after a reload. Nothing is measured here: locations and regions arrive as
 * document events, which `defineTask` filters by the task's name and passes to its callback.
 */
import type { backgroundLocation as ofPhone } from "./backgroundLocation";
import { type Position, phoneLocation } from "./location";
import { regionAround, updateOptions } from "./locationTasks";
import { askInPreview, previewLocation } from "./previewLocation";

type TaskEvent = CustomEvent<{
  task: string;
  locations?: Position[];
  region?: { identifier: string };
  error?: unknown;
}>;

const key = "preview.location.running";

const running = (): Record<string, object> => JSON.parse(localStorage.getItem(key) ?? "{}");

/**
 * Without options this removes the task: `JSON.stringify` leaves out a key whose value is
 * undefined, so `stop` makes `isRunning` false. Other tasks keep their entries, and starting a
 * task again replaces its own.
 */
const setRunning = (task: string, options?: object) =>
  localStorage.setItem(key, JSON.stringify({ ...running(), [task]: options }));

/** What runs is told in local storage. The event "preview:location-task" reports to a task, as the phone would. */
export const backgroundLocation: typeof ofPhone = {
  isSupported: async () => !!previewLocation().available,
  isAllowed: async () => !!previewLocation().background && (await phoneLocation.isAllowed()),
  askPermission: () => askInPreview("background"),
  defineTask<Data>(task: string, run: Parameters<typeof ofPhone.defineTask<Data>>[1]) {
    document.addEventListener("preview:location-task", (event) => {
      const { detail } = event as TaskEvent;
      // Turns a missing error into null, so a callback can compare with null.
      const { locations, region, error = null } = detail;
      if (detail.task === task) void run({ data: { locations, region } as Data, error });
    });
  },
  isRunning: async (task) => task in running(),
  stop: async (task) => setRunning(task),
  startUpdates: async (task, ...how) => setRunning(task, updateOptions(...how)),
  startGeofence: async (task, circle) => setRunning(task, { regions: [regionAround(circle)] }),
};
