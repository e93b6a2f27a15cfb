using Tilewind.App.Constants;
using Tilewind.App.Logging;
using Tilewind.Backend.Errors;
using Tilewind.Core.Bus;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Rpc;

namespace Tilewind.Backend.Rpc;

/// <summary>
/// The base of every RPC command. It owns the message, which holds the request until the reply replaces it, and runs a hook for
/// the status of the reply before the sender continues.
/// </summary>
public abstract class RpcCommand<T> : IRpcCommand
    where T : CommandBase, new()
{
    private readonly TaskCompletionSource<IRpcCommand> _tcs = new();

    public T Dto { get; private set; } = new()
    {
        Id = -1,
        TimeCreated = GameLoop.Current.Clock.GetLocalNow().Millisecond,
        ResponseStatus = new Response { Message = "", Status = ResultType.RpcException },
    };

    /// <summary>Also true without a connection, so that offline play goes on.</summary>
    public bool IsSuccess => IsStatus(ResultType.Success) || IsStatus(ResultType.NoInternet);

    public bool IsFailure => IsStatus(ResultType.Failure);

    public bool IsException => IsStatus(ResultType.RpcException);

    protected IGameMessenger? Messenger { get; private set; }

    protected ProtobufSerializer? ProtobufSerializer { get; private set; }

    private Response ResponseStatus =>
        Dto?.ResponseStatus ?? throw new InvalidOperationException($"The reply of {GetName()} has no status");

    public void Init(params object?[] arguments)
    {
        Validate(arguments);
        Parse(arguments);
    }

    public void SetMessenger(IGameMessenger messenger) => Messenger = messenger;

    public void SetProto(object proto) => ProtobufSerializer = (ProtobufSerializer)proto;

    public void SetDto(ICommandBase? dto) => Dto = (T)dto!;

    public ICommandBase GetDto() => Dto;

    public Type GetDtoType() => typeof(T);

    public string GetName() => GetType().Name;

    public bool IsStatus(ResultType status) => ResponseStatus.Status == status;

    /// <summary>Completes only when the server answers with success.</summary>
    public Task<IRpcCommand> GetResultHandlerAsync() => _tcs.Task;

    public void ProcessResponse()
    {
        switch (ResponseStatus.Status)
        {
            case ResultType.RpcException:
                ServerFailureHandler.Handle(ResponseStatus.ErrorCode, Messenger!, this);
                OnException();
                OnNoInternet();
                break;
            case ResultType.Success:
                OnSuccess();
                break;
            case ResultType.Failure:
                OnFailure();
                break;
            case ResultType.NoInternet:
                OnNoInternet();
                break;
            default:
                throw new ArgumentOutOfRangeException($"{GetName()}:{typeof(ResultType).FullName}");
        }
    }

    public void CheckStatusAsync<TCommand>(TaskCompletionSource<TCommand> sender)
        where TCommand : class, IRpcCommand
    {
        var self = (TCommand)(IRpcCommand)this;
        switch (ResponseStatus.Status)
        {
            case ResultType.RpcException:
                ResponseStatus.Status = ResultType.NoInternet;
                QzvDebug.LogError(LogCat.AsyncCommand, GetException().Message);
                sender.TrySetResult(self);
                break;
            case ResultType.Success:
                sender.TrySetResult(self);
                _tcs.TrySetResult(this);
                break;
            case ResultType.Failure or ResultType.NoInternet:
                sender.TrySetResult(self);
                break;
            default:
                var failure = new ArgumentOutOfRangeException($"{GetName()}: unexpected ResultType {ResponseStatus.Status}");
                sender.TrySetException(failure);
                _tcs.TrySetException(failure);
                break;
        }
    }

    /// <summary>How many arguments the command reads. It is not compared with the arguments given.</summary>
    public virtual int GetExpectedArgumentsCount() => 0;

    public virtual bool ShouldExecuteLocally() => AppDefinesConverter.RpcCommandFakeServer;

    /// <summary>Returns the seconds to wait before the loading modal is shown.</summary>
    public virtual float GetWaitingTimeBeforeModal() => 1;

    public virtual bool ShouldShowLoadingModal() => true;

    public virtual Exception GetException() => new(
        $"Command [{GetName()}] exception. ErrorCode : [{ResponseStatus.ErrorCode}, "
        + $"Message : '{ResponseStatus.Message}' status:{ResponseStatus.Status}].\n {this}");

    public override string ToString() => $"ClassName : {GetName()}\nId : {Dto.Id}\nTimeCreated : {Dto.TimeCreated}\n";

    protected void TriggerMessage(IGameMessage message) => Messenger!.TriggerMessage(message);

    /// <summary>Accepts any arguments, as do the two checks below. <see cref="Parse"/> fails on those it can't read.</summary>
    protected void ValidateCommand(object?[] arguments)
    {
    }

    protected void ValidateArgumentsCount(object?[] arguments)
    {
    }

    protected void ValidateArgumentsNotNull(object?[] arguments)
    {
    }

    protected virtual void Validate(object?[] arguments)
    {
    }

    protected virtual void Parse(object?[] arguments)
    {
    }

    protected virtual void OnSuccess()
    {
    }

    /// <summary>Also runs after <see cref="OnException"/>.</summary>
    protected virtual void OnNoInternet()
    {
    }

    protected virtual void OnFailure()
    {
    }

    protected virtual void OnException()
    {
    }
}
