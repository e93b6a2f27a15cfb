using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Config.Loading;

/// <summary>Takes in the files of an answer, by the names of their configurations.</summary>
public sealed class LoadConfigsFromServer(IReadOnlyDictionary<string, ConfigVersionInfo?> configs) : ConfigCommand
{
    private readonly IReadOnlyDictionary<string, ConfigVersionInfo?> _configs = configs;

    public override void Execute(ConfigsLoader loader) => loader.ProcessServerConfig(_configs).Forget();
}
