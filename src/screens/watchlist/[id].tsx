export { WatchlistScreen as default } from "@/features/watchlists/WatchlistScreen";
