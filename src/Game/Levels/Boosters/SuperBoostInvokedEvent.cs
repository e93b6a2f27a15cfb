using Tilewind.App.Messages;
using Tilewind.Core.Randoms;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Boosters;

/// <summary>Sent when the super boost is used. <c>Arg0</c> is the random state before the use, <c>Arg1</c> the cell.</summary>
[PooledMessage]
public sealed class SuperBoostInvokedEvent : Message<NetRandomGenerationValues, Coords>;
