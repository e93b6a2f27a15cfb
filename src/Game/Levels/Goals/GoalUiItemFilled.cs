using Tilewind.App.Messages;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Levels.Goals;

/// <summary>Sent when a collected piece reaches its counter. <c>Arg0</c> is the goal.</summary>
[PooledMessage]
public sealed class GoalUiItemFilled : Message<GoalType>;
