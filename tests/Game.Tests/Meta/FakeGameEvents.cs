using Engine.Drawing;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Meta;

/// <summary>The side map's event and the looks of events, as a test sets them.</summary>
public sealed class FakeGameEvents : IGameEventManager, IGameEventResourceManager
{
    public event Action<GameEventBase>? OnGameEventLaunched { add { } remove { } }

    public event Action<GameEventBase>? OnGameEventExpired { add { } remove { } }

    public event Action<GameEventBase>? OnGameEventClaimedAfterAccomplish { add { } remove { } }

    public string? SideMapEvent { get; set; }

    public GameEventSettings? Settings { get; set; }

    /// <summary>What came with the events, by name.</summary>
    public Dictionary<string, object> Assets { get; } = [];

    public GameEventBase? GetCurrentSideMapEvent() => SideMapEvent is { } uid ? new SomeEvent(uid) : null;

    public GameEventBase? GetAvailableSideMapEvent() => GetCurrentSideMapEvent();

    public IEnumerable<GameEventBase> GetEvents(Predicate<GameEventBase> predicate) =>
        GetCurrentSideMapEvent() is { } gameEvent && predicate(gameEvent) ? [gameEvent] : [];

    public GameEventBase? GetHighestPriorityEvent(Predicate<GameEventBase> predicate, bool skipResourceCheck = false) =>
        GetEvents(predicate).FirstOrDefault();

    public GameEventBase? FindGameEventByUid(string? uid) => GetEvents(gameEvent => gameEvent.Uid == uid).FirstOrDefault();

    public bool CanLabelsBeGatheredAtLevel(string levelUid) => false;

    public void ShowEvent(string eventUid, ShowMode showMode)
    {
        // No test of this shows an event.
    }

    public void ShowLeaderboardModal(CompetitionGameEvent gameEvent, ShowMode showMode)
    {
        // Nor a leaderboard.
    }

    public GameEventSettings? GetSettings(string? eventUid) => Settings;

    public T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class =>
        Assets.GetValueOrDefault(assetName) as T;

    public Task<Sprite?> GetSpriteAsync(string eventUid, string name) => Task.FromResult<Sprite?>(null);

    public bool IsActiveSideMap(ScreenType screenType) => false;

    private sealed class SomeEvent(string uid) : GameEventBase
    {
        public override string Uid => uid;

        public override GameEventStatus Status => default;

        public override GameEventGameplayType GameplayType => GameEventGameplayType.SideMap;

        public override string ShortNameText => uid.ToUpperInvariant();

        public override void AddScore(int amount, bool append)
        {
            // No test of this asks for the score.
        }
    }
}
