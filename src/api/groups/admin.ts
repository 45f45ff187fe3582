import type { ApiClient } from "../client";
import { accountingAdmin } from "./admin/accounting";
import { achievementsAdmin } from "./admin/achievements";
import { changelogAdmin } from "./admin/changelog";
import { emailAlertsAdmin } from "./admin/emailAlerts";
import { featuresAdmin } from "./admin/features";
import { groupsAdmin } from "./admin/groups";
import { leaderboardsAdmin } from "./admin/leaderboards";
import { openDayRoundupAdmin } from "./admin/openDayRoundup";
import { platformStatsAdmin } from "./admin/platformStats";
import { shoesAdmin } from "./admin/shoes";
import { songsAdmin } from "./admin/songs";
import { usersAdmin } from "./admin/users";
import { venueAdmin } from "./admin/venue";

/** What the control panel manages, a file for each area. */
export const createAdminApi = (client: ApiClient) => ({
  changelog: changelogAdmin(client),
  shoes: shoesAdmin(client),
  songs: songsAdmin(client),
  users: usersAdmin(client),
  features: featuresAdmin(client),
  groups: groupsAdmin(client),
  achievements: achievementsAdmin(client),
  leaderboards: leaderboardsAdmin(client),
  platformStats: platformStatsAdmin(client),
  openDayRoundup: openDayRoundupAdmin(client),
  venue: venueAdmin(client),
  emailAlerts: emailAlertsAdmin(client),
  accounting: accountingAdmin(client),
});
