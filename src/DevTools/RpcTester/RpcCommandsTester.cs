using System.Collections;
using System.Text.Json;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Backend.Rpc;
using Tilewind.Core.Routines;

namespace Tilewind.DevTools.RpcTester;

/// <summary>Runs scripts that send commands to the game server on behalf of several users at once.</summary>
/// <seealso cref="TesterScriptParser"/>
public sealed class RpcCommandsTester(IContext context)
{
    private readonly SortedDictionary<string, string> _scriptMap = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Type> _commandNameTypeMap = [];

    /// <summary>The folder of the scripts that come with a developer's build.</summary>
    public static string SuppliedScripts => Path.Combine(System.AppContext.BaseDirectory, "RpcTester", "Scripts");

    public IEnumerable<string> AllScriptNames => _scriptMap.Keys;

    public bool HasScript(string name) => _scriptMap.ContainsKey(name);

    /// <summary>Lists the "*.rpcs" files of a folder in place of those listed before.</summary>
    public void Load(string folder)
    {
        _scriptMap.Clear();
        _commandNameTypeMap.Clear();
        foreach (string file in Directory.EnumerateFiles(folder, "*.rpcs"))
            _scriptMap.Add(Path.GetFileName(file).Split('.')[0], file);

        Type[] types = [.. typeof(IRpcCommand).Assembly.GetTypes(), .. typeof(RpcCommandsTester).Assembly.GetTypes()];
        foreach (Type type in types.Where(typeof(IRpcCommand).IsAssignableFrom))
        {
            _commandNameTypeMap.Add(type.Name, type);
            EngineLog.Info($"{type.Name} type added");
        }
    }

    /// <summary>Starts a script. Exactly one of <paramref name="completed"/> and <paramref name="failed"/> is called.</summary>
    /// <param name="progress">Gets the share of the commands whose pause has ended, answered or not.</param>
    public void RunScript(string name, Action<float>? progress, Action? completed, Action? failed)
    {
        if (!_scriptMap.TryGetValue(name, out string? file))
        {
            EngineLog.Error($"Script {name} not found");
            failed?.Invoke();
            return;
        }

        try
        {
            Start(new TesterScriptParser(_commandNameTypeMap).Parse(File.ReadLines(file)), progress, completed);
        }
        catch (Exception failure)
            when (failure is SyntaxErrorException or JsonException or FormatException or OverflowException or IOException)
        {
            failed?.Invoke();
            EngineLog.Error($"Exception: {failure.Message} {failure.StackTrace}");
        }
    }

    private void Start(TesterScript script, Action<float>? progress, Action? completed)
    {
        int total = script.CommandsPerUser * script.UserIds!.Count;
        if (total == 0)
        {
            completed?.Invoke();
            return;
        }

        int done = 0;
        var executor = context.Resolve<ICoroutineExecutor>();
        foreach (string userId in script.UserIds)
            executor.StartCoroutine(Work(script, userId, OnStepDone));

        void OnStepDone()
        {
            progress?.Invoke((float)++done / total);
            if (done == total)
                completed?.Invoke();
        }
    }

    private IEnumerator Work(TesterScript script, string userId, Action stepDone)
    {
        foreach (TesterCommand command in script.InitialSequence)
        {
            command.RunAsync(context, userId).Forget();
            yield return WaitCache.Seconds(script.InitialSequenceParams.PauseBetweenCommands);
            stepDone();
        }

        for (int step = 0; step < script.LoopSequenceParams.NumberOfSteps; step++)
        {
            yield return WaitCache.Seconds(script.LoopSequenceParams.PauseBetweenLoopSteps);
            foreach (TesterCommand command in script.LoopSequence)
            {
                command.RunAsync(context, userId).Forget();
                yield return WaitCache.Seconds(script.LoopSequenceParams.PauseBetweenCommands);
                stepDone();
            }
        }
    }
}
