using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content.Bundles;
using Tilewind.Core.Time;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.Lives;
using Tilewind.Meta.Promotions;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Trivia;
using Tilewind.Player;

namespace Tilewind.Meta.Scripting.Conditions;

/// <summary>The services that expressions reach by name.</summary>
public sealed record NamedObjects(
    IPlayer Player,
    ILocationManager LocationManager,
    ILivesLuaBindings LivesLuaBindings,
    IAccountManager AccountManager,
    IEventDispatcher EventDispatcher,
    PromotionManager PromotionManager,
    AssetBundleManager BundleManager,
    TimeManager TimeManager,
    DailyTriviaManager DailyTriviaManager,
    EndlessTreasureManager? EndlessTreasureManager,
    IEpisodeTaskManager EpisodeTaskManager)
{
    /// <summary>Resolves the objects from the context of the running game.</summary>
    public static NamedObjects From(IContext context) => new(
        context.Resolve<IPlayerManager>().Player!,
        context.Resolve<ILocationManager>(),
        new LivesLuaBindings(context.Resolve<ILivesManager>()),
        context.Resolve<IAccountManager>(),
        context.Resolve<IEventDispatcher>(),
        context.Resolve<PromotionManager>(),
        (AssetBundleManager)context.Resolve<IBundleManager>(),
        context.Resolve<TimeManager>(),
        context.Resolve<DailyTriviaManager>(),
        context.Resolve<EndlessTreasureManager>(),
        context.Resolve<IEpisodeTaskManager>());
}
