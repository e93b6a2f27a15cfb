using Tilewind.App.Messages;

namespace Tilewind.Content.Locations;

/// <summary>Sent when a location's content starts loading. <c>Arg0</c> is its uid.</summary>
[PooledMessage]
public sealed class LocationLoadStarted : Message<string>;
