// For tests: draws cards on the app's real sessions, against a server whose every answer the test gives by hand.
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { showAlert } from '@/platform/alert';
import { sessions } from '@/shell/session/sessions';
import { jeton } from '@/shell/session/test-phone';
import { createAppStore } from '@/shell/state/app-state';
import { AppContext, type AppContextValue } from '@/shell/state/use-app';
import { tap } from '@/ui/test-screen';

interface Request {
  /** "GET /api/jeweler/me" */
  line: string;
  token?: string;
  body?: unknown;
  settle?: (body: unknown, status: number) => void;
}

export const TOKEN = jeton(1, 1);
const JSON_TYPE = { 'Content-Type': 'application/json' };
const pause = () => new Promise((done) => setTimeout(done));

/** The caller mocks `@/platform/alert`. */
export function testPanel() {
  const requests: Request[] = [];

  /** Answers the oldest open request whose line ends so, or the newest. An error stands for a dead network. */
  async function answer(end: string, body: unknown, { status = 200, newest = false } = {}) {
    await act(pause);
    const request = requests.filter(({ line, settle }) => settle && line.endsWith(end)).at(newest ? -1 : 0);
    if (!request) throw new Error(`Nobody waits for ${end}`);
    await act(async () => {
      request.settle?.(body, status);
      request.settle = undefined;
      await pause();
    });
    return request;
  }

  beforeEach(() => {
    jest.mocked(showAlert).mockClear();
    requests.length = 0;
    globalThis.fetch = (address, init) =>
      new Promise((resolve, reject) => {
        requests.push({
          line: `${init?.method ?? 'GET'} ${new URL(String(address)).pathname}`,
          token: (init?.headers as Record<string, string> | undefined)?.Authorization?.slice(
            'Bearer '.length,
          ),
          body: init?.body && JSON.parse(String(init.body)),
          settle: (body, status) =>
            body instanceof Error
              ? reject(body)
              : resolve(new Response(JSON.stringify(body), { status, headers: JSON_TYPE })),
        });
      });
  });
  // A request left open would keep its time limit running.
  afterEach(async () => {
    await cleanup();
    while (requests.some(({ settle }) => settle)) await answer('', {});
  });

  async function open(element: ReactElement, before?: (actions: AppContextValue['actions']) => void) {
    const store = createAppStore();
    const actions = {
      ...sessions(store).actions,
      rehberYenile: async () => {},
    } as AppContextValue['actions'];
    actions.kuyumcuGiris(TOKEN, { id: 1, name: 'Işıklar' });
    before?.(actions);
    const context = { store, actions };
    await render(element, { wrapper: ({ children }) => <AppContext value={context}>{children}</AppContext> });
    return context;
  }

  return { requests, answer, open };
}

export const press = (name: string | RegExp) => tap(screen.getByRole('button', { name }));

export const type = (placeholder: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

/** The last alert's title and text. */
export const lastAlert = () => jest.mocked(showAlert).mock.lastCall?.slice(0, 2).join(': ');

export const choose = (text: string) =>
  act(async () => {
    const button = jest.mocked(showAlert).mock.lastCall?.[2]?.find((each) => each.text === text);
    if (!button) throw new Error(`The alert has no "${text}"`);
    void button.onPress?.();
  });
