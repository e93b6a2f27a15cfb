/*
 * Keeps the event-wide values that rows read while they are being set up. Refresh has to run
 * before the rows are filled, because it stores the event uid that ShowSprite passes on and finds
 * the event behind the zone queries. The ended flag, the prize count and the alpha stay as they
 * were at the last Refresh, whereas the zone queries and the profile are read anew at each call.
 */
using Engine.Content;
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Player;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>What all rows of one event leaderboard share.</summary>
public sealed class EventLeaderboardCommonViewData(IContext context)
{
    private const int DefaultPrizeCount = 10;

    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();
    private readonly IGameEventResourceManager _resourceManager = context.Resolve<IGameEventResourceManager>();
    private readonly IAccountManager _accountManager = context.Resolve<IAccountManager>();
    private CompetitionGameEvent? _gameEvent;
    private string _eventUid = "";

    /// <summary>The pictures for inline icons in texts; null if the event has none.</summary>
    public Atlas? SpriteAsset { get; private set; }

    public int PrizeCount { get; private set; }

    public bool IsEventEnded { get; private set; }

    public float SubmittableRewardAlpha { get; private set; }

    public Profile Profile => _accountManager.Profile;

    public bool AmIinPromotionZone() => _gameEvent?.MeInPromotionZone ?? false;

    public bool AmIinDemotionZone() => _gameEvent?.MeInDemotionZone ?? false;

    public void Refresh(EventLeaderboardViewModel viewModel, float submittableRewardAlpha)
    {
        (_eventUid, IsEventEnded, SubmittableRewardAlpha) = (viewModel.EventUid, viewModel.IsEnded, submittableRewardAlpha);
        // An unknown uid and an event of another type both give null here. The prize count then
        // falls back to 10, the zone queries answer false, and the error below is logged.
        _gameEvent = _gameEventManager.FindGameEventByUid(_eventUid) as CompetitionGameEvent;
        PrizeCount = _gameEvent?.GetPrizePlaceCount() ?? DefaultPrizeCount;
        if (_gameEvent is null)
            EngineLog.Error("Competition event not found for " + _eventUid);
        else if (!_gameEvent.HasNoResources)
            SpriteAsset = _resourceManager.GetGenericAsset<Atlas>(_eventUid, GameEventResKeys.SpriteAsset);
    }

    /// <summary>Loads one of the event's sprites into an image; <paramref name="description"/> names it in an error.</summary>
    public void ShowSprite(string key, string description, UiImage image) =>
        _resourceManager.ShowSprite(_eventUid, key, description, image);

    /// <summary>
    /// Lets go of the event only; both zone queries answer false until the next Refresh.
    /// </summary>
    public void Destroy() => _gameEvent = null;
}
