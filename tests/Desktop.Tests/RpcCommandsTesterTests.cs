/*
 * Runs command scripts through RpcCommandsTester in a live game and checks that each ends with
 * exactly the right callback. The constructor waits for the map before it takes the services,
 * since the tester works with those of the running game. One test uses the supplied scripts, the
 * other writes a script of its own and loads its folder.
 */
using Engine.Scene;
using Engine.Storage;
using Tilewind.DevTools.Journeys;
using Tilewind.DevTools.RpcTester;

namespace Tilewind.Desktop.Tests;

public sealed class RpcCommandsTesterTests : IDisposable
{
    private readonly GameRun _game = new();
    private readonly RpcCommandsTester _tester;

    public RpcCommandsTesterTests()
    {
        _game.WaitForMap();
        _tester = new RpcCommandsTester(new SceneObject("Services").Add<RootServices>().Found!);
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("sign-in-and-save", 4)]
    [InlineData("teams", 10)]
    public void A_supplied_script_runs_to_its_end_against_the_stand_in(string script, int steps)
    {
        List<float> progress = [];
        bool isComplete = false;
        _tester.Load(RpcCommandsTester.SuppliedScripts);

        _tester.RunScript(script, progress.Add, () => isComplete = true, failed: null);

        Assert.True(_game.Stage.StepUntil(() => isComplete));
        // Progress is reported once for each step, so the count equals the steps and the last
        // value is 1.
        Assert.Equal((steps, 1f), (progress.Count, progress[^1]));
        Assert.Empty(_game.Stage.Errors);
    }

    /// <summary>
    /// A null error marks the script that must complete. 2147483648 is one more than an int can
    /// hold.
    /// </summary>
    [Theory]
    [InlineData("user_ids:[\"ada\"]", null)]
    [InlineData("user_ids:", "user ids list is null")]
    [InlineData("TopTeamsCommand:[]", "at least one sequence")]
    [InlineData("initial_sequence:\nTopTeamsCommand: []", "should start with [")]
    [InlineData("initial_sequence:\nSearchTeamsCommand:[n:2147483648]", "too large")]
    public void Every_script_ends_with_a_callback(string text, string? error)
    {
        string folder = Directory.CreateDirectory(Path.Combine(GameFolders.Data, "Scripts")).FullName;
        File.WriteAllText(Path.Combine(folder, "script.rpcs"), text);
        _tester.Load(folder);
        // Three states are needed: null would show that neither callback came. No frame is stepped
        // after RunScript, so the callback must come before it returns.
        bool? isComplete = null;

        _tester.RunScript("script", progress: null, () => isComplete = true, () => isComplete = false);

        Assert.Equal(error is null, isComplete);
        // SingleOrDefault throws on a second error, so a bad script may log only one. For the good
        // script the expected text is empty and this line demands nothing more.
        Assert.Contains(error ?? "", _game.Stage.Errors.SingleOrDefault() ?? "");
        _game.Stage.ForgetErrors();
    }
}
