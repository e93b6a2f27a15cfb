using Tilewind.App.Messages;

namespace Tilewind.Content.Bundles;

/// <summary>Sent when a bundle has loaded in the background. <c>Arg0</c> is its name.</summary>
[PooledMessage]
public sealed class BundleBgLoadedEvent : Message<string>;
