using Tilewind.App.Messages;

namespace Tilewind.Config;

/// <summary>All configuration is there.</summary>
public sealed class ConfigLoadedEvent : Message;
