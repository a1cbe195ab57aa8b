import { type ComponentType, lazy, Suspense } from 'react';
import { retry } from '@/common/retry';

const Nothing = () => null;

/** A component whose code comes when it is first shown. What can't be had takes nothing else with it. */
export function loadPart<Name extends string>(
  getFile: () => Promise<Record<Name, ComponentType>>,
  name: Name,
): ComponentType {
  const Part = lazy(async (): Promise<{ default: ComponentType }> => {
    const file = await retry(getFile).catch(() => undefined);
    return { default: file?.[name] ?? Nothing };
  });
  return () => (
    <Suspense fallback={null}>
      <Part />
    </Suspense>
  );
}
