using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Config.Loading;

/// <summary>Applies the files of a server reply, keyed by configuration name.</summary>
public sealed class LoadConfigsFromServer(IReadOnlyDictionary<string, ConfigVersionInfo?> configs) : ConfigCommand
{
    private readonly IReadOnlyDictionary<string, ConfigVersionInfo?> _configs = configs;

    public override void Execute(ConfigsLoader loader) => loader.ProcessServerConfig(_configs).Forget();
}
