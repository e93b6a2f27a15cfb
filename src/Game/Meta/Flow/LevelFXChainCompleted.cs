using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Sent when the effect steps of a flow have ended. <c>Arg0</c> is the uid of the last played level's marker.</summary>
[PooledMessage]
public sealed class LevelFXChainCompleted : Message<string>;
