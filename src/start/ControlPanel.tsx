/*
 * Gathers the panels of the control panel in one table and hands it to `ControlPanelScreen`, which
 * gets them as a prop and need not import them. The imports are static, so loading this module
 * loads every panel with it. A new panel takes an import and an entry under its key here. Most
 * entries are the component itself; the few that need a prop are wrapped in a small component of
 * their own.
 */
import { AccountingAdminPanel } from "@/features/controlPanel/accounting/AccountingAdminPanel";
import { AchievementsAdminPanel } from "@/features/controlPanel/achievements/AchievementsAdminPanel";
import { BookingsAdminPanel } from "@/features/controlPanel/bookings/BookingsAdminPanel";
import { ControlPanelScreen, type Panels } from "@/features/controlPanel/ControlPanelScreen";
import { ContentAdminPanel } from "@/features/controlPanel/content/ContentAdminPanel";
import { CustomersAdminPanel } from "@/features/controlPanel/customers/CustomersAdminPanel";
import { EmailAlertsAdminPanel } from "@/features/controlPanel/emailAlerts/EmailAlertsAdminPanel";
import { FridgeTabsAdminPanel } from "@/features/controlPanel/fridgeTabs/FridgeTabsAdminPanel";
import { GroupsAdminPanel } from "@/features/controlPanel/groups/GroupsAdminPanel";
import { HeroSlidesAdminPanel } from "@/features/controlPanel/hero/HeroSlidesAdminPanel";
import { LeaderboardJobsAdminPanel } from "@/features/controlPanel/leaderboardJobs/LeaderboardJobsAdminPanel";
import { PendingSongsAdminPanel } from "@/features/controlPanel/pendingSongs/PendingSongsAdminPanel";
import { FeaturePermissionsAdminPanel } from "@/features/controlPanel/permissions/FeaturePermissionsAdminPanel";
import { ReportsAdminPanel } from "@/features/controlPanel/reports/ReportsAdminPanel";
import { ShoeCatalogAdminPanel } from "@/features/controlPanel/shoes/ShoeCatalogAdminPanel";
import { ShopAdminPanel } from "@/features/controlPanel/shop/ShopAdminPanel";
import { SkillSuggestionsAdminPanel } from "@/features/controlPanel/skillSuggestions/SkillSuggestionsAdminPanel";
import { SongDurationsAdminPanel } from "@/features/controlPanel/songDurations/SongDurationsAdminPanel";
import { PlatformStatsPanel } from "@/features/controlPanel/stats/PlatformStatsPanel";
import { TournamentsAdminPanel } from "@/features/controlPanel/tournaments/TournamentsAdminPanel";
import { TrainingPlansAdminPanel } from "@/features/controlPanel/trainingPlans/TrainingPlansAdminPanel";
import { UsersAdminPanel } from "@/features/controlPanel/users/UsersAdminPanel";
import { VenueAccessAdminPanel } from "@/features/controlPanel/venueAccess/VenueAccessAdminPanel";
import { VenueActivityAdminPanel } from "@/features/controlPanel/venueActivity/VenueActivityAdminPanel";
import { VouchersAdminPanel } from "@/features/controlPanel/vouchers/VouchersAdminPanel";
import { InstagramOperationsPanel } from "@/features/instagram/operations/InstagramOperationsPanel";

/** Imported by its own page only: the panels are large, and few people need them. */
const panels: Panels = {
  stats: PlatformStatsPanel,
  "venue-activity": VenueActivityAdminPanel,
  accounting: AccountingAdminPanel,
  instagram: InstagramOperationsPanel,
  reports: ReportsAdminPanel,
  users: UsersAdminPanel,
  customers: CustomersAdminPanel,
  // The wrappers stand here, outside any render, so each stays the same component for as long as
  // the app runs. Written inside `ControlPanel`, they would be new ones at each render, and React
  // would mount the panel again and lose what was typed or opened in it.
  tournaments: () => <TournamentsAdminPanel archived={false} />,
  // The same panel as above with `archived` set to true. Changes to `TournamentsAdminPanel`
  // therefore show under both keys.
  archived: () => <TournamentsAdminPanel archived />,
  hero: HeroSlidesAdminPanel,
  // Notices and the changelog share one panel too, and `kind` tells it which of them to handle. A
  // change made for one has to be checked with the other.
  notices: () => <ContentAdminPanel kind="notices" />,
  changelog: () => <ContentAdminPanel kind="changelog" />,
  shoes: ShoeCatalogAdminPanel,
  songs: SongDurationsAdminPanel,
  permissions: FeaturePermissionsAdminPanel,
  groups: GroupsAdminPanel,
  achievements: AchievementsAdminPanel,
  leaderboards: LeaderboardJobsAdminPanel,
  "venue-access": VenueAccessAdminPanel,
  bookings: BookingsAdminPanel,
  "training-plans": TrainingPlansAdminPanel,
  shop: ShopAdminPanel,
  "fridge-tabs": FridgeTabsAdminPanel,
  vouchers: VouchersAdminPanel,
  "email-alerts": EmailAlertsAdminPanel,
  "pending-songs": PendingSongsAdminPanel,
  "skill-suggestions": SkillSuggestionsAdminPanel,
};

/**
 * Passes the same table each time, so `panels` never looks changed to the screen.
 */
export const ControlPanel = () => <ControlPanelScreen panels={panels} />;
