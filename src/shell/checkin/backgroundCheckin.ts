export async function stopBackgroundCheckin(_checkinId?: string) {}
export async function getBackgroundCheckinStatus(_userId: string) {
  return { enabled: false, supported: false, permissionGranted: false, running: false };
}
