import type { LoginReply } from '@/api/endpoints/LoginReply';
import { setCrashReportsUser } from '@/platform/crashReports';
import { getUserId } from '@/store/userSlice';

/** Crash reports get the person's id and nothing else of them; after a refused sign-in, not even that. */
export function nameInCrashReports(reply: LoginReply) {
  const id = getUserId(reply);
  setCrashReportsUser(id === undefined ? null : { id: String(id) });
}
