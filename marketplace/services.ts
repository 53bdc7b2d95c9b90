import type { Service } from './call';
import { Account } from './services/Account';
import { Analytics, App } from './services/App';
import { Bundles } from './services/Bundles';
import { Business } from './services/Business';
import { BusinessPages } from './services/BusinessPages';
import { BusinessNumbers } from './services/BusinessNumbers';
import { Category } from './services/Category';
import { CompanyVerification } from './services/CompanyVerification';
import { Contacts } from './services/Contacts';
import { HelpPages } from './services/HelpPages';
import { HomepagePlacement } from './services/HomepagePlacement';
import { ImID } from './services/ImID';
import { Item } from './services/Item';
import { Location } from './services/Location';
import { Message } from './services/Message';
import { Plans } from './services/Plans';
import { OwnAds, OwnItem } from './services/OwnAds';
import { AdHelp, Brand, Posting } from './services/Posting';
import { Combos } from './services/PostingSteps';
import { Notification, Notifications } from './services/Notifications';
import { Promotion } from './services/Promotion';
import { Renewal } from './services/Renewal';
import { Profile } from './services/Profile';
import { Resumes } from './services/Resumes';
import { Reviews } from './services/Reviews';
import { Saved } from './services/Saved';
import { Search } from './services/Search';
import { Sellers } from './services/Sellers';
import { Security } from './services/Security';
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
