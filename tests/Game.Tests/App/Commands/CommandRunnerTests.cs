/*
 * Tests two ways of running commands on a scene object. ProgressCommandsManager takes a batch,
 * runs it after Start and reports progress; ScreenCommandManager begins as soon as a command is
 * pushed and holds the rest back in order. The stage's steps drive both.
 */
using Engine.Scene;
using Engine.Testing;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;

namespace Tilewind.Tests.App.Commands;

public sealed class CommandRunnerTests : IDisposable
{
    private readonly TestStage _stage = new();
    private readonly SceneObject _root = new("Root");

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Start_runs_all_commands_also_after_failures()
    {
        ProgressCommandsManager runner = _root.Add<ProgressCommandsManager>();
        runner.Init(new IncrementalContext());
        var broken = new CreateScreenCommand(static () => throw new InvalidOperationException("no screen"));
        // One command fails after two steps, one throws and one succeeds, so neither kind of
        // failure may stop the batch.
        CommandBase[] commands = [new FakeCommand(steps: 2, CommandStatus.Failure), broken, new FakeCommand()];
        foreach (CommandBase command in commands)
            runner.AddCommand(command);

        var progress = new List<float>();
        runner.OnProgressEvent += progress.Add;
        runner.Start();

        Assert.True(_stage.StepUntil(() => Array.TrueForAll(commands, static command => command.IsFinished())));
        _stage.Step(2);
        // Failed commands count as done, giving a third for each, and 1 is reported once more at
        // the end.
        Assert.Equal([1 / 3f, 2 / 3f, 1, 1], progress);
        Assert.Equal(CommandStatus.Failure, broken.CurrentStatus);
        Assert.Contains("no screen", Assert.Single(_stage.Errors));
    }

    [Fact]
    public void Screen_commands_run_one_after_another_whenever_they_come()
    {
        ScreenCommandManager runner = _root.Add<ScreenCommandManager>();
        runner.Init(new IncrementalContext());
        var first = new FakeCommand(steps: 2);
        var second = new FakeCommand();

        runner.PushCmd(first);
        runner.PushCmd(second);
        // Pushing runs the first step at once; the second command waits until the first has
        // finished both of its steps.
        Assert.Equal((1, 0), (first.Steps, second.Steps));
        _stage.Step(2);
        Assert.Equal((2, 1), (first.Steps, second.Steps));

        var later = new FakeCommand();
        runner.PushCmd(later);
        // With the queue empty again, a one-step command finishes within PushCmd itself.
        Assert.True(later.IsFinished());
    }
}
