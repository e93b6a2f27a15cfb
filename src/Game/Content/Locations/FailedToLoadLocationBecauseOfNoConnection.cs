using Tilewind.App.Messages;

namespace Tilewind.Content.Locations;

/// <summary>Sent when a location cannot load without a connection. <c>Arg0</c> is its uid.</summary>
[PooledMessage]
public sealed class FailedToLoadLocationBecauseOfNoConnection : Message<string>;
