import type { LoginReply } from '@/api/endpoints/LoginReply';
import { setCrashReportsUser } from '@/platform/crashReports';
import { getUserId } from '@/store/userSlice';

/** Crash reports name people by their id alone; a refusal names nobody. */
export function nameInCrashReports(reply: LoginReply) {
  const id = getUserId(reply);
  setCrashReportsUser(id === undefined ? null : { id: String(id) });
}
