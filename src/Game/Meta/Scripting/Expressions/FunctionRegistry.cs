using Tilewind.App.Logging;

namespace Tilewind.Meta.Scripting.Expressions;

/// <summary>
/// The functions by their identifiers, which are case-sensitive. An identifier has one function for each signature.
/// </summary>
internal sealed class FunctionRegistry
{
    private readonly Dictionary<string, List<ExternalFunction>> _overloads = [];

    public bool Contains(string identifier) => _overloads.ContainsKey(identifier);

    public void Clear() => _overloads.Clear();

    public void Register(string identifier, ExternalFunction function, bool logErrorOnOverride)
    {
        if (!_overloads.TryGetValue(identifier, out List<ExternalFunction>? overloads))
            _overloads[identifier] = overloads = [];

        int same = overloads.FindIndex(function.HasSignatureOf);
        if (same < 0)
        {
            overloads.Add(function);
            return;
        }

        if (logErrorOnOverride)
            QzvDebug.LogError(LogCat.Lua, $"Already registered function '{identifier}'. This function will be overwritten");
        overloads[same] = function;
    }

    /// <summary>Returns the first overload that takes exactly these types. A single function only has to take as many.</summary>
    /// <exception cref="ExpressionException">No function fits.</exception>
    public ExternalFunction Choose(string identifier, StackExprData[] arguments)
    {
        List<ExternalFunction> overloads = _overloads[identifier];
        if (overloads.Count > 1)
        {
            return overloads.Find(overload => overload.Accepts(arguments)) ?? throw new ExpressionException(
                $"Could't find method '{identifier}' with required signature (arguments count={arguments.Length})");
        }

        Type[] parameters = overloads[0].ParameterTypes;
        if (parameters.Length == arguments.Length)
            return overloads[0];

        string expected = string.Join(';', parameters.Select(static (type, i) => $"arg{i + 1}({type.Name})"));
        throw new ExpressionException($"Method '{identifier}' (Invoke) received incorrect arguments count = {arguments.Length}, "
            + $"expected = {parameters.Length} : {expected});)");
    }
}
