using Tilewind.App.Messages;
using Tilewind.Core.Randoms;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Levels.Boosters;

/// <summary>The super boost was used; brings the random state before it and its cell.</summary>
[PooledMessage]
public sealed class SuperBoostInvokedEvent : Message<NetRandomGenerationValues, Coords>;
