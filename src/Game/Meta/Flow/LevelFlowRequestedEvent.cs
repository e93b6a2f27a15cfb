using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>Asks the map for the next level. <c>Arg1</c> says whether to play haptic feedback.</summary>
[PooledMessage]
public sealed class LevelFlowRequestedEvent : Message<bool, bool>;
