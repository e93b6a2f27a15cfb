using Tilewind.App.Messages;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Levels.Goals;

/// <summary>A piece of a goal has reached its counter; brings the goal.</summary>
[PooledMessage]
public sealed class GoalUiItemFilled : Message<GoalType>;
