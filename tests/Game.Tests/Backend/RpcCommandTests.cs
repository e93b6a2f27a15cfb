/*
 * Checks the life of an RPC command from SendAsync to its finished task: how commands are batched,
 * how they end when the reply is unusable, how wrong arguments fail, and whether the server knows
 * each command. A test starts commands and keeps their tasks, calls Send once for each round to
 * the server, and reads the outcome with ResultOf. The test class is also the message listener,
 * and collects the messages of the types it has subscribed to.
 */
using Engine.Loop;
using Tilewind.Backend.Errors;
using Tilewind.Backend.Rpc;
using Tilewind.Config.Loading;
using Tilewind.Core.Bus;
using Tilewind.DevTools.RpcTester.TeamCommands;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Failures;

namespace Tilewind.Tests.Backend;

public sealed class RpcCommandTests : IGameMessageListener, IDisposable
{
    private readonly ClientRun _run = new();
    private readonly List<IGameMessage> _messages = [];

    /// <summary>
    /// Each text serves only as the failure message of the assertion. The first batch succeeds but
    /// has no entry for the command that was sent, which must count as no reply as well.
    /// </summary>
    public static TheoryData<string, CommandBatch> UnusableReplies => new()
    {
        { "the name is missing", new CommandBatch { ResponseStatus = new Response { Status = ResultType.Success } } },
        { "the batch failed", new CommandBatch { ResponseStatus = new Response { Status = ResultType.Failure } } },
        { "the batch threw", new CommandBatch { ResponseStatus = new Response { Status = ResultType.RpcException } } },
        { "the batch has no status", new CommandBatch { Id = 1 } },
    };

    void IGameMessageListener.OnMessage(IGameMessage message) => _messages.Add(message);

    [Fact]
    public void Commands_of_one_class_travel_in_one_batch_each_and_hold_up_the_stash()
    {
        Task<ClientIssueCommand?>[] issues =
            [.. "abc".Select(static text => RpcCommands.SendAsync<ClientIssueCommand>($"{text}"))];
        Task[] leavings = [RpcCommands.SendAsync<LeavingAppCommand>(), RpcCommands.SendAsync<LeavingAppCommand>()];

        // Each entry holds the totals after one round. The first batch takes one command of each
        // class, and the rest wait in the stash. The second leaving command is behind two issues
        // there, so it goes only in round four, although its class was free in rounds two and
        // three.
        List<(int Issues, int Leavings)> done = [];
        for (int batch = 0; batch < 4; batch++)
        {
            Send();
            done.Add((issues.Count(static task => task.IsCompleted), leavings.Count(static task => task.IsCompleted)));
        }

        Assert.Equal([(1, 1), (2, 1), (3, 1), (3, 2)], done);
        // Ids start at int.MinValue and rise by one in the order of sending, so subtracting it
        // gives 0, 1 and 2.
        Assert.Equal([0, 1, 2], issues.Select(static task => ResultOf(task).Dto.Id - int.MinValue));
        Assert.All(issues, static task => Assert.True(ResultOf(task).IsStatus(ResultType.Success)));
    }

    [Theory]
    [MemberData(nameof(UnusableReplies))]
    public void A_command_without_a_reply_ends_as_offline(string why, CommandBatch reply)
    {
        _run.UseWebTwin();
        _run.Stage.Web.Answer("rpc/v2", new RpcSerializer().Encode(reply));
        _run.Messenger.Subscribe<ConfigMessage>(this);
        Task<LoadConfigsCommand?> sending = RpcCommands.SendAsync<LoadConfigsCommand>(new Dictionary<string, string>());

        Send();

        Assert.True(sending.IsCompleted, why);
        Response status = ResultOf(sending).Dto.ResponseStatus!;
        // The sender gets a made-up offline response, and the command still publishes its
        // ConfigMessage exactly once.
        Assert.Equal((ResultType.NoInternet, "fake message", 1), (status.Status, status.Message, _messages.Count));
    }

    [Fact]
    public void A_batch_that_cannot_be_written_is_not_sent()
    {
        // The dictionary holds a batch whose commands are the same dictionary, so writing it can
        // never come to an end.
        Dictionary<string, CommandBase?> loop = [];
        loop["itself"] = new CommandBatch { Commands = loop };
        Task<BatchCommand?> sending = RpcCommands.SendAsync<BatchCommand>(loop);

        Send();

        // A failed write must still complete the sender's task, or the caller would wait forever.
        Assert.True(ResultOf(sending).IsStatus(ResultType.NoInternet));
        Assert.Equal(0, _run.Server.Faults.CountOf(nameof(BatchCommand)));
        Assert.Contains("Failed to Serialize", Assert.Single(_run.Stage.Errors));
    }

    [Fact]
    public void A_forced_sync_is_passed_on_and_the_command_ends_as_offline()
    {
        _run.Messenger.Subscribe<ServerErrorMessage>(this);
        _run.Server.Faults.Once(Fault.ForcedSync);
        Task<LeavingAppCommand?> sending = RpcCommands.SendAsync<LeavingAppCommand>();

        Send();

        Assert.Single(_messages);
        Assert.True(ResultOf(sending).IsStatus(ResultType.NoInternet));
        Assert.Contains("ServerErrorForceSync", Assert.Single(_run.Stage.Errors));
    }

    [Fact]
    public void Wrong_arguments_fail_the_sender()
    {
        // SendAsync does not throw for bad arguments but returns a failed task. Its Exception is
        // an AggregateException, hence the look at InnerException; a missing argument and one of
        // the wrong type give different errors.
        Assert.IsType<IndexOutOfRangeException>(RpcCommands.SendAsync<JoinTeamCommand>().Exception?.InnerException);
        Assert.IsType<InvalidCastException>(RpcCommands.SendAsync<JoinTeamCommand>(5).Exception?.InnerException);
        Assert.Contains("Cannot use type String", RpcCommands.SendAsync(typeof(string)).Exception?.Message);
    }

    [Fact]
    public void The_stand_in_knows_every_command()
    {
        _run.SignIn();
        // Commands are found by reflection, so a new class is covered without a change here,
        // provided that it has a constructor without parameters.
        IEnumerable<Type> commands = typeof(RpcCommands).Assembly.GetTypes()
            .Where(static type => type.IsAssignableTo(typeof(IRpcCommand)) && !type.IsAbstract && type != typeof(BatchCommand));
        foreach (Type type in commands)
        {
            // The message stays empty, so the server may refuse it, but not as unknown.
            var command = (IRpcCommand)Activator.CreateInstance(type)!;
            // The command does not come from SendAsync, so the test hands it the messenger itself
            // before queueing it.
            command.SetMessenger(_run.Messenger);
            _run.Commands.AddAsync(command).Forget();
            Send();

            Response status = command.GetDto().ResponseStatus!;
            Assert.True(status.Status is ResultType.Success or ResultType.Failure, type.Name);
            Assert.DoesNotContain($"{Reason.UnknownCall}", status.Message ?? "");
        }

        Assert.Empty(_run.Stage.Errors);
    }

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Throws instead of reading Result from an unfinished task, which would block the very thread
    /// that has to step the frames.
    /// </summary>
    private static T ResultOf<T>(Task<T?> task) =>
        task.IsCompleted ? task.Result! : throw new TimeoutException("The sender waits");

    /// <summary>
    /// One round: the queue is sent, the stash is handled, and five frames let the reply arrive.
    /// The batching test counts these rounds, so sending twice in here would change its numbers.
    /// </summary>
    private void Send()
    {
        _run.Commands.SendAll();
        _run.Commands.HandleStashedCommands();
        _run.Stage.Step(5);
    }
}
