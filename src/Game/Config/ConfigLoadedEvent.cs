using Tilewind.App.Messages;

namespace Tilewind.Config;

/// <summary>All configuration is there.</summary>
[PooledMessage]
public sealed class ConfigLoadedEvent : Message;
