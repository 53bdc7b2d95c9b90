import { settings } from '@/settings';

type IdentityField = { type: string; value?: unknown };

/** The result of an identity check, as Persona's SDK returns it. */
export type IdentityResult = { status: string; fields: Record<string, IdentityField | null> };

/** Opens the identity check. Resolves to undefined when people leave it, or when it fails. */
export type ProveIdentity = (referenceId: string) => Promise<IdentityResult | undefined>;

async function proveIdentity(referenceId: string) {
  const { Inquiry } = await import('react-native-persona');
  return new Promise<IdentityResult | undefined>((resolve) => {
    Inquiry.fromTemplate(settings.personaTemplateId)
      .environmentId(settings.personaEnvironmentId)
      .referenceId(referenceId)
      .onComplete((_, status, fields) => resolve({ status, fields }))
      .onCanceled(() => resolve(undefined))
      .onError((error) => {
        console.error('The proof of identity failed:', error);
        resolve(undefined);
      })
      .build()
      .start();
  });
}

/** The function that opens the identity check; undefined in a build without Persona's ids. */
export const getIdentityKit = (): ProveIdentity | undefined =>
  settings.personaTemplateId && settings.personaEnvironmentId ? proveIdentity : undefined;
