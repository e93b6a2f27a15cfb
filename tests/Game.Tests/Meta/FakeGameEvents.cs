using Engine.Drawing;
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Tests.Meta;

/// <summary>The side map's event and the looks of events, as a test sets them.</summary>
public sealed class FakeGameEvents : IGameEventManager, IGameEventResourceManager
{
    public string? SideMapEvent { get; set; }

    public GameEventSettings? Settings { get; set; }

    public GameEventBase? GetCurrentSideMapEvent() => SideMapEvent is { } uid ? new SomeEvent(uid) : null;

    public GameEventBase? GetAvailableSideMapEvent() => GetCurrentSideMapEvent();

    public GameEventSettings? GetSettings(string? eventUid) => Settings;

    public T? GetGenericAsset<T>(string eventUid, string assetName)
        where T : class =>
        null;

    public Task<Sprite?> GetSpriteAsync(string eventUid, string name) => Task.FromResult<Sprite?>(null);

    private sealed class SomeEvent(string uid) : GameEventBase
    {
        public override string Uid => uid;

        public override GameEventStatus Status => default;

        public override string ShortNameText => uid.ToUpperInvariant();

        public override void AddScore(int amount, bool append)
        {
            // No test of this asks for the score.
        }
    }
}
