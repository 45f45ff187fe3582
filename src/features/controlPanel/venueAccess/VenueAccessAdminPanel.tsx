import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const VenueAccessAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
