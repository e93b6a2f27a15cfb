using Tilewind.App.Messages;

namespace Tilewind.Content.Locations;

/// <summary>A location needs the internet to load; brings its id.</summary>
[PooledMessage]
public sealed class FailedToLoadLocationBecauseOfNoConnection : Message<string>;
