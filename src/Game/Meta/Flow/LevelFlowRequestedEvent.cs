using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks the map for the next level; the second value says whether the device knocks.</summary>
[PooledMessage]
public sealed class LevelFlowRequestedEvent : Message<bool, bool>;
