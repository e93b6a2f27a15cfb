using Tilewind.App.Messages;

namespace Tilewind.Meta.Quests;

/// <summary>Sent when the player does something that objectives may count.</summary>
[PooledMessage]
public sealed class TrackObjectiveProgressEvent : Message<ObjectiveProgressData>;
