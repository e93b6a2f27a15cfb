using Tilewind.Config.Loading;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>
/// Asks for the configuration files that differ from the given hashes, and hands them to the configuration loader. Without a
/// connection the loader gets none and goes on with what it has.
/// </summary>
public abstract class ConfigsCommand : RpcCommand<Configs>
{
    public override int GetExpectedArgumentsCount() => 1;

    protected override void Parse(object?[] arguments)
    {
        Dto.ClientConfigs = (Dictionary<string, string>?)arguments[0];
        Dto.OnlyRequested = true;
    }

    protected override void OnSuccess() => HandOver();

    protected override void OnNoInternet() => HandOver();

    private void HandOver() => TriggerMessage(new ConfigMessage(new LoadConfigsFromServer(Dto.ConfigsResponse ?? [])));
}
