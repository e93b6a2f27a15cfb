using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>The player touched beside the board instead of using the booster.</summary>
public sealed class BoosterInputCancelled : Message;
