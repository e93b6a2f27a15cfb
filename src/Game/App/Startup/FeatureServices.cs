/*
 * Takes one fixed list of features through the stages of the start, at each of which they add
 * services to a context. The three stages with an incremental context go through Register, which
 * lets the features add their services and then registers the context once. AddAppServices only
 * collects and leaves that last step to its caller. The feature objects are created once per
 * process, so the same ones serve all stages, and their place in the list decides when each has
 * its turn.
 */
using Tilewind.App.Contexts;
using Tilewind.Backend;
using Tilewind.Content;
using Tilewind.Levels;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.Collection;
using Tilewind.Meta.DailyTasks;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Leaderboards;
using Tilewind.Meta.Locks;
using Tilewind.Meta.LootBoxes;
using Tilewind.Meta.Passport;
using Tilewind.Meta.PrizeWheel;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Quests;
using Tilewind.Meta.Races;
using Tilewind.Meta.Royale;
using Tilewind.Meta.Scripting;
using Tilewind.Meta.Social;
using Tilewind.Meta.Store;
using Tilewind.Meta.TeamEvents;
using Tilewind.Meta.Trivia;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.DeepLinks;
using Tilewind.Services.HelpDesk;
using Tilewind.Services.Notifications;
using Tilewind.Services.Settings;
using Tilewind.Ui;

namespace Tilewind.App.Startup;

/// <summary>The list of all features, and the stages of the start at which they add their services.</summary>
internal static class FeatureServices
{
    /// <summary>All features, in the order in which their services are created and initialised.</summary>
    public static IReadOnlyList<Feature> All { get; } =
    [
        new DeepLinksFeature(),
        new BackendFeature(),
        new AnalyticsFeature(),
        new NotificationsFeature(),
        new PlayerFeature(),
        new SettingsFeature(),
        new HelpDeskFeature(),
        new ContentFeature(),
        new UiFeature(),
        new CalendarFeature(),
        new LocksFeature(),
        new ScriptingFeature(),
        new HudFeature(),
        new WalletFeature(),
        new PurchasesFeature(),
        new PrizeWheelFeature(),
        new StoreFeature(),
        new PromotionsFeature(),
        new GameEventsFeature(),
        new CompetitionScreensFeature(),
        new MilestoneEventsFeature(),
        new RacesFeature(),
        new RoyaleFeature(),
        new TeamEventsFeature(),
        new TriviaFeature(),
        new SocialFeature(),
        new LeaderboardsFeature(),
        new AdsFeature(),
        new QuestsFeature(),
        new PassportFeature(),
        new DailyTasksFeature(),
        new LootBoxesFeature(),
        new TutorialsFeature(),
        new EpisodesFeature(),
        new LevelsFeature(),
        new CollectionFeature(),
    ];

    /// <summary>
    /// The lambda captures the context, so the features add to the same one that Register registers
    /// after the loop.
    /// </summary>
    public static void AddStartupManagers(IIncrementalContext context) =>
        Register(context, feature => feature.AddStartupManagers(context));

    /// <summary>
    /// InitialManagersCommand resolves the account manager right after this call, so that service
    /// has to be registered by the end of this stage at the latest.
    /// </summary>
    public static void AddInitialManagers(IIncrementalContext context) =>
        Register(context, feature => feature.AddInitialManagers(context));

    /// <returns>The managers that are asked at every screen change.</returns>
    public static IReadOnlyList<ISpecializedResourceManager> AddResourceManagers(IIncrementalContext context)
    {
        // The features fill this list in their own order. RegisterGlobalContextCommand then sorts
        // it by rank with a stable sort, so managers of equal rank keep the order of the features.
        var screenResources = new List<ISpecializedResourceManager>();
        Register(context, feature => feature.AddResourceManagers(context, screenResources));
        return screenResources;
    }

    /// <summary>Adds the services of the running game; the caller registers them together with its own.</summary>
    public static void AddAppServices(AppContext context, IContext globalContext)
    {
        // Does not use Register, which would register the features' services by themselves instead
        // of together with the caller's.
        foreach (Feature feature in All)
            feature.AddAppServices(context, globalContext);
    }

    /// <summary>
    /// Runs one stage for all features. An exception from a feature ends the loop and skips the
    /// registration below.
    /// </summary>
    private static void Register(IIncrementalContext context, Action<Feature> addServices)
    {
        foreach (Feature feature in All)
            addServices(feature);

        // Comes after the loop, so one call covers what the whole stage has added.
        context.RegisterContext();
    }
}
