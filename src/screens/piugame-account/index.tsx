export { PiugameAccountScreen as default } from "@/features/siteAccount/PiugameAccountScreen";
