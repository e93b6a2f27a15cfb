using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>The player did something that objectives may count.</summary>
[PooledMessage]
public sealed class TrackObjectiveProgressEvent : Message<ObjectiveProgressData>;
