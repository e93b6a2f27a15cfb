using Tilewind.Config.Loading;
using Tilewind.Core.Bus;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>Asks for configuration files that are newer than the game's. Offline the game goes on with what it has.</summary>
public class LoadConfigsCommand : IRpcCommand
{
    public Configs Dto { get; } = new() { OnlyRequested = true };

    /// <summary>Takes one argument: the versions that the game has, by configuration.</summary>
    public void Init(params object[] arguments) => Dto.ClientConfigs = (Dictionary<string, string>)arguments[0];

    public void OnNoInternet() =>
        GameMessengerBus.SendMessage(new ConfigMessage(new LoadConfigsFromServer(Dto.ConfigsResponse ?? [])));
}
