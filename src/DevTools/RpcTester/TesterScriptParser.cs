using System.Globalization;
using System.Text.Json;

namespace Tilewind.DevTools.RpcTester;

/// <summary>Reads a script of the <see cref="RpcCommandsTester"/>.</summary>
/// <remarks>
/// Nothing is trimmed and no line may be empty. An argument's label is ignored, and its value cannot contain a comma.
/// <code>
/// user_ids:["ada", "bo"]
/// initial_sequence:{"PauseBetweenCommands": 1}
/// TopTeamsCommand:[]
/// loop_sequence:{"PauseBetweenCommands": 1, "PauseBetweenLoopSteps": 2, "NumberOfSteps": 3}
/// SearchTeamsCommand:[query:sail]
/// </code>
/// </remarks>
internal sealed class TesterScriptParser(IReadOnlyDictionary<string, Type> commandTypes)
{
    /// <exception cref="SyntaxErrorException">A line has the wrong form, or the script has no users.</exception>
    public TesterScript Parse(IEnumerable<string> lines)
    {
        var script = new TesterScript();
        List<TesterCommand>? sequence = null;
        foreach (string line in lines)
        {
            if (line.StartsWith("user_ids", StringComparison.Ordinal))
            {
                script.UserIds = ReadJson<List<string>>(line);
            }
            else if (line.StartsWith("initial_sequence", StringComparison.Ordinal))
            {
                script.InitialSequenceParams = ReadJson<InitialSequenceParams>(line) ?? new();
                sequence = script.InitialSequence = [];
            }
            else if (line.StartsWith("loop_sequence", StringComparison.Ordinal))
            {
                script.LoopSequenceParams = ReadJson<LoopSequenceParams>(line) ?? new();
                sequence = script.LoopSequence = [];
            }
            else
            {
                AddCommand(line, sequence ?? throw new SyntaxErrorException("There should be at least one sequence of commands"));
            }
        }

        return script.UserIds switch
        {
            null => throw new SyntaxErrorException("Script is not valid: user ids list is null"),
            [] => throw new SyntaxErrorException("Script is not valid: user ids list is empty"),
            _ => script,
        };
    }

    private static (string Name, string Value) SplitAtColon(string text) => text.Split(':', 2) is [var name, var value]
        ? (name, value)
        : throw new SyntaxErrorException($"Colon expected but not found in {text}");

    private static T? ReadJson<T>(string line)
        where T : class =>
        SplitAtColon(line).Value is var json && string.IsNullOrWhiteSpace(json) ? null : JsonSerializer.Deserialize<T>(json);

    private static List<object> ReadArguments(string list) => list switch
    {
        "[]" => [],
        ['[', .. var pieces, ']'] => [.. pieces.Split(',').Select(static piece => ReadValue(SplitAtColon(piece).Value))],
        _ => throw new SyntaxErrorException("Command params list should start with [ and end with ]"),
    };

    private static object ReadValue(string text) => text switch
    {
        "" => text,
        _ when text.All(char.IsAsciiDigit) => int.Parse(text, CultureInfo.InvariantCulture),
        _ when text.Contains('.') => float.Parse(text, CultureInfo.InvariantCulture),
        "true" => true,
        "false" => false,
        _ => text,
    };

    private void AddCommand(string line, List<TesterCommand> sequence)
    {
        (string name, string arguments) = SplitAtColon(line);
        if (commandTypes.TryGetValue(name, out Type? type))
            sequence.Add(new TesterCommand(type, ReadArguments(arguments)));
        else
            EngineLog.Error($"Command {name} not found");
    }
}
