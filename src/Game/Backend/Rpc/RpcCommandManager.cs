/*
 * Collects commands into a pending set, turns that set into one request and hands the reply back
 * to the batch. CreateCommand builds a command, AddAsync queues it and returns the task its caller
 * awaits, and SendAll packs what is pending into a batch. SendAsync then serializes the batch, and
 * ExchangeAsync sends it, reads the reply and lets the batch process it. Queueing alone sends
 * nothing: a caller has to run SendAll, and HandleStashedCommands for the commands held back.
 * InitializeByContext has to come first, since the other steps use the services it resolves.
 */
using System.Text;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core;
using Tilewind.Core.Bus;
using Tilewind.Core.Pools;
using Tilewind.Core.Serialization;
using Tilewind.Core.Time;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Formats.Wire;
using Tilewind.Services.Analytics.Metrics;

namespace Tilewind.Backend.Rpc;

/// <summary>Gathers RPC commands into batches and sends them.</summary>
/// <remarks>
/// A batch holds one command of each class. Further ones wait in a stash, from which <see cref="HandleStashedCommands"/> moves
/// one at a time. Several batches can be in flight; nothing is retried, and every sender's task completes.
/// </remarks>
public sealed class RpcCommandManager : IContextInitializable
{
    private const string NoInternetText = "no internet";

    /// <summary>
    /// Static, so the managers share one sequence. It starts at int.MinValue, and the counter is
    /// read before it is raised.
    /// </summary>
    private static readonly ProcessValue<int> s_commandCounter = new(int.MinValue);
    private static readonly RpcSerializer s_serializer = new();

    /// <summary>
    /// Keyed by GetName(), the class name without its namespace, so classes of equal name in two
    /// namespaces would compete for one slot.
    /// </summary>
    private readonly OrderedDictionary<string, IRpcCommandWrapper> _pendingCommands = [];
    private readonly Queue<IRpcCommandWrapper> _stashedCommands = new();
    private IGameMessenger _messenger = null!;
    private IRpcComm _service = null!;
    private ITimeController _timeController = null!;
    private PoolManager<MemoryStreamPoolAble> _streamPool = null!;
    private ProtobufSerializer _protobufSerializer = null!;

    public void InitializeByContext(IContext context)
    {
        _messenger = context.Resolve<IGameMessenger>();
        _service = context.Resolve<IRpcComm>();
        _timeController = context.Resolve<ITimeController>();
        _streamPool = context.Resolve<PoolManager<MemoryStreamPoolAble>>();
        _protobufSerializer = context.Resolve<ProtobufSerializer>();
    }

    public T CreateCommand<T>(params object?[] arguments)
        where T : IRpcCommand, new() =>
        Prepare(new T(), arguments);

    /// <summary>
    /// The type needs a public constructor without parameters, and the cast throws if it is no
    /// IRpcCommand; RpcCommands.SendAsync checks the latter beforehand.
    /// </summary>
    public IRpcCommand CreateCommand(Type type, params object?[] arguments) =>
        Prepare((IRpcCommand)Activator.CreateInstance(type)!, arguments);

    /// <summary>Gives the command's message the next number and the current time.</summary>
    public ICommandBase CreateAndFill(IRpcCommand command)
    {
        ICommandBase message = command.GetDto();
        // AddAsync numbers a command before it is queued, so one that waits in the stash keeps the
        // number and time of its adding, not of its sending.
        message.Id = s_commandCounter.Value++;
        message.TimeCreated = Convert.ToInt64(_timeController.CurrentTimeStamp());
        return message;
    }

    /// <summary>Queues the command; the task completes once it has processed its reply.</summary>
    public Task<T> AddAsync<T>(T command)
        where T : class, IRpcCommand
    {
        CreateAndFill(command);
        var sender = new TaskCompletionSource<T>();
        var wrapper = new RpcCommandWrapper<T>(command, sender);
        if (!_pendingCommands.TryAdd(wrapper.GetName(), wrapper))
            _stashedCommands.Enqueue(wrapper);

        return sender.Task;
    }

    /// <summary>Moves the oldest stashed command into the next batch, unless one of its class is pending.</summary>
    public void HandleStashedCommands()
    {
        // The oldest is removed only once it has a slot. While its class is pending, it also holds
        // up those behind it: with A pending and A2, B2 stashed, nothing moves until SendAll has
        // cleared A, even if B is free.
        if (_stashedCommands.TryPeek(out IRpcCommandWrapper? oldest) && _pendingCommands.TryAdd(oldest.GetName(), oldest))
            _stashedCommands.Dequeue();
    }

    /// <summary>Sends the pending commands as one batch, and returns without waiting for the reply.</summary>
    public void SendAll()
    {
        if (_pendingCommands.Count == 0)
            return;

        var batch = new BatchCommand();
        batch.SetMessenger(_messenger);
        batch.SetPendingCommands(_pendingCommands);
        // A dictionary of its own, so that clearing the pending commands below doesn't empty the
        // message.
        batch.Dto.Commands = _pendingCommands.ToDictionary(
            static command => command.Key, static command => (CommandBase?)command.Value.GetDto());
        _pendingCommands.Clear();
        batch.Dto.Payload = _service.GetPayload();
        // The batch draws its number after its commands: if two commands got 7 and 8 and nothing
        // came between, the batch gets 9.
        CreateAndFill(batch);
        SendAsync(batch).Forget();
    }

    private static byte[]? Serialize(CommandBatch batch, MemoryStream stream)
    {
        try
        {
            s_serializer.Encode(batch, stream);
            // The range copies the written bytes into a new array, cutting off the unused rest of
            // the buffer. It relies on the encoder leaving the position at the end of the data.
            return stream.GetBuffer()[..(int)stream.Position];
        }
        catch (InvalidOperationException failure)
        {
            QzvDebug.LogError(LogCat.General, "Failed to Serialize commands with exception " + failure.Message);
            return null;
        }
    }

    private static CommandBatch ReadReply(CommandBatch outgoing, RpcCommResponse response, RequestMetrics metrics)
    {
        if (response.ResponseStatus == ResultType.NoInternet)
            return MarkOffline(outgoing, NoInternetText, metrics);

        try
        {
            // Only a success has a body to decode. Any other status returns the outgoing message
            // itself, so the batch then processes the status that message already carries.
            CommandBatch reply = response.ResponseStatus == ResultType.Success
                ? s_serializer.Decode<CommandBatch>(response.ResponseStream!.GetBuffer(), response.ResponseSize)
                : outgoing;
            metrics.Report((int)outgoing.ResponseStatus!.Status, response.ResponseSize);
            return reply;
        }
        catch (InvalidMessageException failure)
        {
            EngineLog.Exception(failure);
            return MarkOffline(outgoing, failure.ToString(), metrics);
        }
    }

    private static CommandBatch MarkOffline(CommandBatch outgoing, string reason, RequestMetrics metrics)
    {
        // Changes the outgoing message in place and returns it, so the batch still holds its
        // commands and can be processed like a real reply.
        outgoing.ResponseStatus = new Response
        {
            Status = ResultType.NoInternet,
            ErrorCode = ServerError.NoError,
            ServerTime = Util.UnixUtcTimestamp(),
            Message = reason,
        };
        metrics.Report(0, reason);
        return outgoing;
    }

    private T Prepare<T>(T command, object?[] arguments)
        where T : IRpcCommand
    {
        // The messenger and serializer are set before Init, because Init runs the command's Parse,
        // which may use them.
        command.SetMessenger(_messenger);
        command.SetProto(_protobufSerializer);
        command.Init(arguments);
        return command;
    }

    private async Task SendAsync(BatchCommand batch)
    {
        MemoryStreamPoolAble stream = _streamPool.Obtain();
        try
        {
            // Null means that serializing failed and was logged; the exchange is skipped and the
            // batch goes straight to the cleanup.
            if (Serialize(batch.Dto, stream.MemoryStream) is { } request)
                await ExchangeAsync(batch, request);
        }
        finally
        {
            // Runs on each path, also after an exception, so the stream gets back to the pool and
            // the batch can end the commands left without an answer.
            stream.Free();
            batch.EndUnanswered();
        }
    }

    private async Task ExchangeAsync(BatchCommand batch, byte[] request)
    {
        // Taken before SetDto replaces the message, so the log below names the commands that were
        // sent, not those in the reply.
        IReadOnlyCollection<string> names = batch.Dto.Commands!.Keys;
        var metrics = new RequestMetrics(
            string.Join(", ", names), MetricsManagerHelper.DateTimeOffsetUtcNowBasedOnPause, Encoding.UTF8.GetString(request));
        try
        {
            RpcCommResponse response = await _service.ExecuteRequestAsync(names, request, CancellationToken.None);
            batch.SetDto(ReadReply(batch.Dto, response, metrics));
            batch.ProcessResponse();
        }
        catch (Exception failure)
        {
            string keys = string.Concat(names.Select(static name => name + " "));
            QzvDebug.LogError(
                LogCat.Rpc, $"Exception in RPCComm callback: {failure.Message} {failure.StackTrace} for keys {keys} ");
            metrics.Report((int)ResultType.Failure, failure.ToString());
        }
    }

    private readonly record struct RequestMetrics(string Commands, DateTimeOffset StartTime, string Request)
    {
        public void Report(int statusCode, string response) =>
            NetworkMetricsManager.ReportRpcHttpRequest(Commands, HttpVerb.PUT, StartTime, statusCode, Request, response);

        public void Report(int statusCode, int responseSize) =>
            NetworkMetricsManager.ReportRpcHttpRequest(Commands, HttpVerb.PUT, StartTime, statusCode, Request, responseSize);
    }
}
