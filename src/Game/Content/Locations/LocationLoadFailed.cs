using Tilewind.App.Messages;

namespace Tilewind.Content.Locations;

/// <summary>Sent when a location's content fails to load. <c>Arg0</c> is its uid.</summary>
[PooledMessage]
public sealed class LocationLoadFailed : Message<string>;
