import { type Context, createContext, type ReactNode, useContext } from 'react';

function useValue<Value>(context: Context<Value | null>, message: string) {
  const value = useContext(context);
  if (!value) throw new Error(message);
  return value;
}

/** A context and its hook, which fails with a fixed text outside the provider. */
export function createFeedContext<Value extends object>(message: string) {
  const context = createContext<Value | null>(null);
  const hook: () => Value = useValue.bind<null, [Context<Value | null>, string], [], Value>(
    null,
    context,
    message,
  );
  return [context, hook] as const;
}

/** A provider that takes its members as properties, and its hook. */
export function createPropsContext<Members extends object>(message: string, defaults: Partial<Members> = {}) {
  const [PropsContext, hook] = createFeedContext<Members>(message);
  const provider = ({ children, ...members }: Members & { children?: ReactNode }) => {
    const given = Object.entries(members).filter(([, value]) => value !== undefined);
    const value = { ...defaults, ...Object.fromEntries(given) } as Members;
    return <PropsContext value={value}>{children}</PropsContext>;
  };
  return [provider, hook] as const;
}
