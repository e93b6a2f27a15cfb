using Tilewind.App.Messages;

namespace Tilewind.Content.Locations;

/// <summary>The content of a location could not be loaded; brings the id of the location.</summary>
[PooledMessage]
public sealed class LocationLoadFailed : Message<string>;
