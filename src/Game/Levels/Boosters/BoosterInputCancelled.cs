using Tilewind.App.Messages;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when the player touches outside the board instead of using the selected booster.</summary>
/// <remarks><c>Arg0</c> is the id of that booster. The touch may have selected another one since.</remarks>
[PooledMessage]
public sealed class BoosterInputCancelled : Message<string>;
