using Tilewind.App.Messages;

namespace Tilewind.Content.Bundles;

/// <summary>A bundle could not be loaded while the game went on; brings its name.</summary>
[PooledMessage]
public sealed class BundleBgFailedEvent : Message<string>;
