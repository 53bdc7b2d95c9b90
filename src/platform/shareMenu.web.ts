/** Chromium on Linux and Firefox have none. */
export const hasShareMenu = () => 'share' in navigator;
