using Tilewind.App.Messages;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The prize wheel has given moves; brings their number.</summary>
public sealed class MovesWonEvent : Message<int>;
