using System.Reflection;
using Tilewind.Player;

namespace Tilewind.DevTools.Testers.Mocks;

/// <summary>A blank <see cref="IPlayer"/> for evaluating conditions without a signed-in player.</summary>
/// <remarks>
/// Properties keep what is written to them and start as null, zero or false. Events are never raised. The assist after a
/// purchase is ignored, and every other method throws <see cref="NotImplementedException"/>.
/// </remarks>
public class MockPlayer : DispatchProxy
{
    private readonly Dictionary<string, object?> _properties = [];

    public static IPlayer Create() => Create<IPlayer, MockPlayer>();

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
            case ["add" or "remove", _] or [nameof(IPlayer.SetAssistAfterIap) or nameof(IPlayer.DecreaseAssistAfterIap)]:
                return null;
            default:
                throw new NotImplementedException($"The mock player does not provide {targetMethod.Name}");
        }
    }
}
