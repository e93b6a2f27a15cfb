using Tilewind.App.Messages;

namespace Tilewind.Meta.Races;

/// <summary>Sent when the standings of a race have changed. <c>Arg0</c> is the race.</summary>
[PooledMessage]
public sealed class RaceEventUpdateRequest : Message<RaceEvent>;
