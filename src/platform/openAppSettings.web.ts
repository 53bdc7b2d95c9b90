/** A browser has no page for the app in its settings. */
export async function openAppSettings() {}
