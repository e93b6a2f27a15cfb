/*
 * Loads script names from a folder through RpcCommandsTester and makes a button for each. A press
 * starts that script, whose callbacks all go through Report, which sets both the running flag and
 * the status label. While the flag is set, further presses are ignored.
 */
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.DevTools.RpcTester;

namespace Tilewind.DevTools.Debugging.Benches;

/// <summary>Lists the scripts of server commands in a folder, and runs one at a time.</summary>
internal sealed class DebugRpcScriptsPanelController : DebugPanelController
{
    private RpcCommandsTester _tester = null!;
    private UiText _status = null!;
    private DebugRows _scripts = null!;
    private bool _isRunning;

    protected override void OnInit(DebugRows rows)
    {
        _tester = new RpcCommandsTester(DebugScreenController.Context);
        UiInputField folder = rows.Input("Folder", RpcCommandsTester.SuppliedScripts);
        rows.Button("List scripts", () => ListScripts(folder.Text));
        rows.Heading("Scripts");
        _scripts = rows.List("ScriptList");
        _status = rows.Label();
        ListScripts(folder.Text);
    }

    private void ListScripts(string folder)
    {
        try
        {
            _tester.Load(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException)
        {
            EngineLog.Error($"The scripts in '{folder}' can't be listed: {failure.Message}");
        }

        // This also runs after a failed load, so the buttons show whatever names the tester then
        // holds.
        _scripts.Clear();
        foreach (string name in _tester.AllScriptNames.Order(StringComparer.Ordinal))
            _scripts.Button(name, () => Run(name));
    }

    private void Run(string name)
    {
        if (_isRunning)
            return;

        // The flag is set before the script starts; set afterwards, it could overwrite the result
        // of a script that ends within the call.
        Report("0%", isRunning: true);
        _tester.RunScript(
            name,
            share => Report($"{MathF.Round(share * 100)}%", isRunning: true),
            completed: () => Report("100%", isRunning: false),
            failed: () => Report("failed", isRunning: false));

        void Report(string state, bool isRunning)
        {
            _isRunning = isRunning;
            // A script may report when the label is gone. The flag is set first, so it changes
            // even if the label is skipped.
            _status.OrNull()?.Text = $"{name}: {state}";
        }
    }
}
