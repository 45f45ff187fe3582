import { AdminEmpty } from "@/kit/admin/AdminEmpty";

export const HeroSlidesAdminPanel = () => <AdminEmpty>Coming soon.</AdminEmpty>;
