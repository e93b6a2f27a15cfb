using System.Reflection;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;
using Tilewind.Player.State;

namespace Tilewind.DevTools.Testers.Mocks;

/// <summary>A blank <see cref="IPlayer"/> for evaluating conditions without a signed-in player.</summary>
/// <remarks>
/// Properties keep what is written to them and start as null, zero or false; only the record is there, and blank. Events are
/// never raised, and methods throw <see cref="NotImplementedException"/>.
/// </remarks>
public class MockPlayer : DispatchProxy
{
    private readonly Dictionary<string, object?> _properties = [];

    public static IPlayer Create()
    {
        var record = new PBPlayer();
        PlayerRecordCompletion.Complete(record);
        IPlayer player = Create<IPlayer, MockPlayer>();
        ((MockPlayer)player)._properties[nameof(IPlayer.PlayerDO)] = record;
        return player;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        switch (targetMethod!.Name.Split('_', 2))
        {
            case ["get", var property]:
                Type type = targetMethod.ReturnType;
                return _properties.GetValueOrDefault(property) ?? (type.IsValueType ? Activator.CreateInstance(type) : null);
            case ["set", var property]:
                _properties[property] = args![0];
                return null;
            case ["add" or "remove", _]:
                return null;
            default:
                throw new NotImplementedException($"The mock player does not provide {targetMethod.Name}");
        }
    }
}
