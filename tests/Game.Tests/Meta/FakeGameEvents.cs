using Engine.Drawing;
using Tilewind.DevTools.Boards;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Tests.Meta;

/// <summary>The side map's event and the looks of events, as a test sets them.</summary>
public sealed class FakeGameEvents
{
    private readonly object[] _managerAnswers = [Array.Empty<GameEventBase>(), new()];
    private readonly object[] _resourceAnswers = [Task.FromResult<Sprite?>(null), new()];

    public FakeGameEvents()
    {
        Manager = StandIn.For<IGameEventManager>(_managerAnswers);
        Resources = StandIn.For<IGameEventResourceManager>(_resourceAnswers);
    }

    public IGameEventManager Manager { get; }

    public IGameEventResourceManager Resources { get; }

    public string? SideMapEvent
    {
        get;
        // Null puts a plain object in the slot, which is no event, so the array never holds null.
        // The backing field keeps the name itself for the getter.
        set => _managerAnswers[^1] = (field = value) is null
            ? new object()
            : new SampleEvent(value!, GameEventGameplayType.SideMap);
    }

    public GameEventSettings? Settings
    {
        get;
        set => _resourceAnswers[^1] = (field = value) ?? new object();
    }
}
