import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { finiteNumber, type PlainRecord, parseJson, readRecord } from '@/core/base/readers';
import { type Call, refuse } from './http';
import type { AdminUser, JewelerRecord, JewelerUser } from './records';

const HEADER = Buffer.from(JSON.stringify({ alg: 'HS256', typ: 'JWT' })).toString('base64url');

/** Makes and checks login tokens. The key lives as long as the chamber runs. */
export class Sessions {
  readonly #key = randomBytes(32);
  readonly #now: () => number;
  /** Ended sessions by their issue time, which no two tokens share. */
  readonly #ended = new Set<number>();
  #lastIssue = 0;

  constructor(now: () => number) {
    this.#now = now;
  }

  #sign(text: string) {
    return createHmac('sha256', this.#key).update(text).digest();
  }

  issue(payload: PlainRecord): string {
    this.#lastIssue = Math.max(Math.floor(this.#now() / 1000), this.#lastIssue + 1);
    const body = Buffer.from(JSON.stringify({ ...payload, iat: this.#lastIssue })).toString('base64url');
    return `${HEADER}.${body}.${this.#sign(`${HEADER}.${body}`).toString('base64url')}`;
  }

  /** The payload of a token that this chamber signed; null for any other text. */
  read(token: string): PlainRecord | null {
    const [header = '', body = '', signature = '', ...rest] = token.split('.');
    const given = Buffer.from(signature, 'base64url');
    const right = this.#sign(`${header}.${body}`);
    if (rest.length > 0 || given.length !== right.length || !timingSafeEqual(given, right)) return null;
    return readRecord(parseJson(Buffer.from(body, 'base64url').toString('utf8')));
  }

  /** Ends one session; its token answers "SESSION_REVOKED" from now on. */
  end(token: string) {
    const issued = finiteNumber(this.read(token)?.iat);
    if (issued !== null) this.#ended.add(issued);
  }

  /** Ends all sessions of an account that were opened before now. */
  endAll(user: JewelerUser | AdminUser) {
    user.validFrom = this.#lastIssue + 1;
  }

  isOpen(issued: unknown, user: JewelerUser | AdminUser): boolean {
    return typeof issued === 'number' && issued >= user.validFrom && !this.#ended.has(issued);
  }
}

const revoked = (): never => refuse(401, 'Oturum geçersiz', 'SESSION_REVOKED');

function payloadOf({ world, token }: Call): PlainRecord {
  if (!token) refuse(401, 'Token yok');
  return world.sessions.read(token) ?? refuse(401, 'Geçersiz token');
}

export interface JewelerCaller {
  jeweler: JewelerRecord;
  /** The login; none when the chamber's admin is in the panel by proxy. */
  user: JewelerUser | null;
  vekil: boolean;
}

/** Who calls with a jeweler's token: a shop's own login, or the admin by proxy. Refuses everyone else. */
export function jewelerCaller(call: Call): JewelerCaller {
  const { world } = call;
  const payload = payloadOf(call);
  if (payload.jewelerId === undefined) refuse(403, 'Bu işlem için kuyumcu girişi gerekir', 'YETKI_YOK');
  const jeweler = world.jewelers.get(payload.jewelerId) ?? refuse(401, 'Kullanıcı bulunamadı');
  if (payload.vekil === true) {
    const admin = world.admins.get(payload.id);
    if (!admin || !world.sessions.isOpen(payload.yonetici, admin)) refuse(401, 'Vekalet geçersiz');
    if (!world.sessions.isOpen(payload.iat, admin)) revoked();
    return { jeweler, user: null, vekil: true };
  }
  const user = world.jewelerUsers.get(payload.id);
  if (!user || user.jewelerId !== jeweler.id) refuse(401, 'Kullanıcı bulunamadı');
  if (!world.sessions.isOpen(payload.iat, user)) revoked();
  return { jeweler, user, vekil: false };
}

/** The shop's own login; an admin by proxy is refused. */
export function jewelerUser(call: Call): JewelerCaller & { user: JewelerUser } {
  const caller = jewelerCaller(call);
  return { ...caller, user: caller.user ?? refuse(403, 'Vekaleten yapılamaz', 'YETKI_YOK') };
}

/** The chamber's admin; by default only the super admin, whom the admin panel is for. */
export function adminCaller(call: Call, roles: AdminUser['role'][] = ['superadmin']): AdminUser {
  const payload = payloadOf(call);
  if (payload.jewelerId !== undefined) refuse(403, 'Bu işlem için yönetici girişi gerekir', 'YETKI_YOK');
  const admin = call.world.admins.get(payload.id) ?? refuse(401, 'Kullanıcı bulunamadı');
  if (!call.world.sessions.isOpen(payload.iat, admin)) revoked();
  if (!roles.includes(admin.role)) refuse(403, 'Bu işlem için yetkin yok', 'YETKI_YOK');
  return admin;
}
