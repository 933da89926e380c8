import { z } from 'zod';

import type { AlertSettings } from '@/api/records/settings';
import { DrinkabilityFormula, NOT_SPECIFIED, PriceDisplayOptions } from '@/constants/preferences';
import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';

import { isCurrency } from '../responses/money';
import { savePlaceNames } from '../changes/savePlaceNames';
import { LOCALES } from '../data/referenceLists';
import type { Resource } from '../http/api';
import { flag, oneOf } from '../http/fields';
import { badRequest } from '../http/httpErrors';
import type { Member } from '../store/records';

const privacy = z.strictObject({
  acceptComments: oneOf(AcceptComments),
  profileDisplay: oneOf(ProfileDisplay),
  browseable: oneOf(Browseable),
  realName: flag,
  hideBottleCount: flag,
});

const display = z.strictObject({
  lcid: z
    .number()
    .refine((lcid) => LOCALES.some((locale) => locale.lcid === lcid), 'There is no such language.')
    .optional(),
  defaultCurrency: z.string().refine(isCurrency, 'There is no such currency.').optional(),
  storeName: z.string().optional(),
  location: z.string().optional(),
  priceDisplay: oneOf(PriceDisplayOptions).optional(),
  drinkabilityFormula: oneOf(DrinkabilityFormula).optional(),
  showFABAnimation: flag.optional(),
  currencySwitch: z.literal(0),
});

const onboarding = z.union([
  z.strictObject({ userIntention: z.string().regex(/^\[.*\]$/) }),
  z.strictObject({ collectionSize: z.string().min(1) }),
]);

const isOneSwitch = (switches: object) => Object.keys(switches).length === 1;

export const settings: Resource = (api, { store }) => {
  const change = (member: Member, changes: Partial<Member>) => store.members.put({ ...member, ...changes });

  api.get('/settings/privacy', async ({ viewer: { member } }) => ({
    GS_AcceptComments: member.AcceptComments,
    ProfileDisplay: member.ProfileDisplay,
    fRealName: member.fRealName,
    HideBottleCount: member.fHideBottleCount,
  }));

  api.put('/settings/privacy', { schema: { body: privacy } }, async ({ viewer, body }) => {
    change(viewer.member, {
      AcceptComments: body.acceptComments,
      ProfileDisplay: body.profileDisplay,
      Browseable: body.browseable,
      fRealName: body.realName,
      fHideBottleCount: body.hideBottleCount,
    });
    return {};
  });

  api.put('/settings/display', { schema: { body: display } }, async ({ viewer: { member }, body }) => {
    const { Preferences, LCID, CurrencyCode } = member;
    const { PRICE_ONLY, VALUE_ONLY, PRICE_AND_VALUE } = PriceDisplayOptions;
    const PriceDisplay = body.priceDisplay ?? Preferences.PriceDisplay;
    change(member, {
      LCID: body.lcid ?? LCID,
      CurrencyCode: body.defaultCurrency ?? CurrencyCode,
      Preferences: {
        ...Preferences,
        DefaultStoreName: (body.storeName ?? Preferences.DefaultStoreName) || NOT_SPECIFIED,
        DefaultStorageLocation: (body.location ?? Preferences.DefaultStorageLocation) || NOT_SPECIFIED,
        PriceDisplay,
        ShowPrice: PriceDisplay === PRICE_ONLY || PriceDisplay === PRICE_AND_VALUE,
        ShowValue: PriceDisplay === VALUE_ONLY || PriceDisplay === PRICE_AND_VALUE,
        DrinkabilityFormula: body.drinkabilityFormula ?? Preferences.DrinkabilityFormula,
        ShowFABAnimation: body.showFABAnimation ?? Preferences.ShowFABAnimation,
      },
    });
    savePlaceNames(store, member.iUser, { Location: body.location, StoreName: body.storeName });
    return {};
  });

  api.get('/v2/settings/alerts', async ({ viewer }): Promise<AlertSettings> => viewer.member.alerts);

  api.put(
    '/v2/settings/alerts',
    { schema: { body: z.record(z.string(), z.boolean()).refine(isOneSwitch, 'Alerts are switched one by one.') } },
    async ({ viewer, body }): Promise<AlertSettings> => {
      const { member } = viewer;
      const unknown = Object.keys(body).filter((key) => !(key in member.alerts));
      if (unknown.length > 0)
        throw badRequest(Object.fromEntries(unknown.map((key) => [key, 'There is no such alert.'])));
      return change(member, { alerts: { ...member.alerts, ...body } }).alerts;
    },
  );

  api.put('/settings/onboarding', { schema: { body: onboarding } }, async ({ viewer, body }) => {
    change(
      viewer.member,
      'userIntention' in body ? { UserIntention: body.userIntention } : { CollectionSize: body.collectionSize },
    );
    return {};
  });

  api.put('/settings/notifications', { schema: { body: z.looseObject({}) } }, async () => ({}));
};
