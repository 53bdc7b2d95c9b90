import type { Service } from './common/call';
import { Account } from './services/Account';
import { Analytics, App } from './services/App';
import { Bundles } from './services/Bundles';
import { Business } from './services/Business';
import { BusinessNumbers } from './services/BusinessNumbers';
import { BusinessPages } from './services/BusinessPages';
import { Category } from './services/Category';
import { CompanyVerification } from './services/CompanyVerification';
import { Contacts } from './services/Contacts';
import { HelpPages } from './services/HelpPages';
import { HomepagePlacement } from './services/HomepagePlacement';
import { ImID } from './services/ImID';
import { Item } from './services/Item';
import { Location } from './services/Location';
import { Message } from './services/Message';
import { Notification, Notifications } from './services/Notifications';
import { OwnAds, OwnItem } from './services/OwnAds';
import { Plans } from './services/Plans';
import { AdHelp, Brand, Posting } from './services/Posting';
import { Combos } from './services/PostingSteps';
import { Profile } from './services/Profile';
import { Promotion } from './services/Promotion';
import { Renewal } from './services/Renewal';
import { Resumes } from './services/Resumes';
import { Reviews } from './services/Reviews';
import { Saved } from './services/Saved';
import { Search } from './services/Search';
import { Security } from './services/Security';
import { Sellers } from './services/Sellers';
import { SignIn } from './services/SignIn';
import { Story } from './services/Story';
import { User } from './services/User';
import { Ehdm, Kit, Wallet } from './services/Wallet';

/** Every method that the app can call, by service. */
export const services: Record<string, Service> = {
  Analytics,
  App,
  Brand,
  Business,
  Category: { ...Category, ...Combos.Category },
  Ehdm,
  Help: HelpPages,
  Item: { ...Item, ...OwnItem, ...AdHelp, ...Combos.Item, ...Promotion },
  Kit,
  Location,
  Message,
  Notification,
  Search,
  Story,
  User: {
    ...Bundles,
    ...BusinessNumbers,
    ...Account,
    ...BusinessPages,
    ...CompanyVerification,
    ...Contacts,
    ...HomepagePlacement,
    ...ImID,
    ...Notifications,
    ...OwnAds,
    ...Plans,
    ...Posting,
    ...Renewal,
    ...Profile,
    ...Resumes,
    ...Reviews,
    ...Saved,
    ...Sellers,
    ...Security,
    ...SignIn,
    ...User,
    ...Wallet,
  },
};
