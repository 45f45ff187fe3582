/*
 * Expected request of dashboardApi, a plain GET without arguments.
 */
import type { Requests } from "./types";

export const dashboardApi: Requests = [["get", [], "GET /api/dashboard"]];
