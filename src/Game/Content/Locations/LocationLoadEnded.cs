using Tilewind.App.Messages;

namespace Tilewind.Content.Locations;

/// <summary>The content of a location is there; brings the id of the location.</summary>
[PooledMessage]
public sealed class LocationLoadEnded : Message<string>;
