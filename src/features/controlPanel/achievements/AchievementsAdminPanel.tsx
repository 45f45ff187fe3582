import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const AchievementsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
