using Tilewind.App.Messages;

namespace Tilewind.Services.Analytics;

/// <summary>The marketing service has new overrides of configuration rows: their texts by the names of the tables.</summary>
[PooledMessage]
public sealed class LeanplumVariablesChangedEvent : Message<IReadOnlyDictionary<string, object?>?>;
