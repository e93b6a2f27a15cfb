using Tilewind.App.Messages;

namespace Tilewind.Config;

/// <summary>Sent when all configuration has loaded.</summary>
[PooledMessage]
public sealed class ConfigLoadedEvent : Message;
