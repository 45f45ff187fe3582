import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const LeaderboardJobsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
