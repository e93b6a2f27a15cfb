using Tilewind.App.Messages;

namespace Tilewind.Content.Bundles;

/// <summary>A bundle was loaded while the game went on; brings its name.</summary>
[PooledMessage]
public sealed class BundleBgLoadedEvent : Message<string>;
