/*
 * Checks the conditions that LuaManager evaluates over the game's named objects: version
 * comparison, handling of broken conditions and counting of levels in a session. Level results
 * reach it as messages through the dispatcher, and logged errors are read from the stage.
 */
using Engine.Testing;
using Tilewind.App.Messages;
using Tilewind.Core.Time;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Play;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Player;

namespace Tilewind.Tests.Meta.Scripting;

public sealed class LuaManagerTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly MessageDispatcher _dispatcher = new();
    private readonly NamedObjects _objects;
    private readonly LuaManager _lua;

    public LuaManagerTests()
    {
        // Only the player, the dispatcher and the time manager are supplied; a condition that
        // needs another object cannot be tested with this setup.
        _objects = new NamedObjects(
            StandIn.For<IPlayer>("1.2.0"), null!, null!, null!, _dispatcher, null!, null!, new TimeManager(), null!, null, null!);
        _lua = new LuaManager(_objects);
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The current version is 1.2.0. It is bigger than 1.2, which has fewer parts, and lower than
    /// 1.10, since 2 is below 10 as a number. Letters around the digits are ignored.
    /// </summary>
    [Theory]
    [InlineData("utils:IsCurrentVersionBiggerThan('1.2')", true)]
    [InlineData("utils:IsCurrentVersionEqualTo('v1.2.0b')", true)]
    [InlineData("utils:IsCurrentVersionLowerThan('1.10')", true)]
    [InlineData("utils:IsCurrentVersionLowerThan('1.1.9')", false)]
    public void Versions_compare_by_their_numbers(string condition, bool holds)
    {
        Assert.Equal(holds, _lua.CachedEvaluateExpression(condition));
        Assert.Empty(_stage.Errors);
    }

    [Theory]
    [InlineData("quests:IsQuestCompleted('a')", "Unknown method identifier")]
    [InlineData("time:CurrentTimeStamp() > 0", "Unexpected retType: Double")]
    [InlineData("player:IsVisited(1)", "Can't pass Int32")]
    public void A_broken_condition_is_false_and_logged_and_its_error_can_be_asked_for(string condition, string error)
    {
        Assert.StartsWith(error, _lua.FindFailure(condition)?.Message);
        Assert.False(_lua.CachedEvaluateExpression(condition));
        // A single error after both calls shows that FindFailure returns the exception without
        // logging it, while evaluation logs it and gives false.
        Assert.Contains($"expr={condition}", Assert.Single(_stage.Errors));
    }

    [Fact]
    public void Registering_again_starts_the_counts_anew_and_leaves_no_listener()
    {
        foreach (bool isWin in new[] { true, false, true })
            _dispatcher.TriggerEvent(new LevelFinishedEvent { isWin = isWin });
        Assert.Equal(2, _lua.EvaluateFloat("levels:GetNumberOfPassedLevelsInSession()"));
        Assert.Equal(1, _lua.EvaluateFloat("levels:GetNumberOfLostLevelsInSession()"));
        // Taken as a baseline: registering again must replace the old listeners, not add to them.
        int listeners = _dispatcher.ListenerCount;

        _lua.RegisterManagers(_objects);

        Assert.Equal(0, _lua.EvaluateFloat("levels:GetNumberOfPlayedLevelsInSession()"));
        Assert.Equal(listeners, _dispatcher.ListenerCount);
        _lua.Restart();
        Assert.Equal(0, _dispatcher.ListenerCount);
        // After Restart even a constant condition is false until managers are registered again.
        Assert.False(_lua.CachedEvaluateExpression("true"));
    }
}
