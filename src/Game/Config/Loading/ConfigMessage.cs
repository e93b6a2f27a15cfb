/*
 * Hands the loader to the wrapped command; without a command the message is invalid and applying
 * it does nothing.
 */
using Tilewind.Core.Bus;

namespace Tilewind.Config.Loading;

/// <summary>Carries a command to the configuration loader.</summary>
public sealed class ConfigMessage(ConfigCommand? command) : IGameMessage
{
    private readonly ConfigCommand? _command = command;

    public bool IsValid() => _command is not null;

    public void Apply(ConfigsLoader loader) => _command?.Execute(loader);
}
