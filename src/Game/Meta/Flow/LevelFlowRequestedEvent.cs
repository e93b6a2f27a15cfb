using Tilewind.App.Messages;

namespace Tilewind.Meta.Flow;

/// <summary>
/// Asks the map screen to open the next main level. <c>Arg0</c> is true for a tap on the level button, and <c>Arg1</c> says
/// whether the start-level modal opens with haptic feedback.
/// </summary>
[PooledMessage]
public sealed class LevelFlowRequestedEvent : Message<bool, bool>;
