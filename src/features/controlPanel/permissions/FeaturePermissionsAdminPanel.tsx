import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const FeaturePermissionsAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
