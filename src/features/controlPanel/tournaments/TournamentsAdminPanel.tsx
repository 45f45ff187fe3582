import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const TournamentsAdminPanel = (_: { archived: boolean }) => (
  <AdminEmpty>Coming soon.</AdminEmpty>
);
