using Tilewind.Core.Bus;

namespace Tilewind.Config.Loading;

/// <summary>Brings a command to the loader.</summary>
public sealed class ConfigMessage(ConfigCommand? command) : IGameMessage
{
    private readonly ConfigCommand? _command = command;

    public bool IsValid() => _command is not null;

    public void Apply(ConfigsLoader loader) => _command?.Execute(loader);
}
