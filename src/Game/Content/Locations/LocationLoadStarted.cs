using Tilewind.App.Messages;

namespace Tilewind.Content.Locations;

/// <summary>The content of a location is being loaded; brings the id of the location.</summary>
[PooledMessage]
public sealed class LocationLoadStarted : Message<string>;
